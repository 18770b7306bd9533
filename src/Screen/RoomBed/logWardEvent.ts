import { logDoctorEvent } from '../../session/analyticsEvents';

export type WardScreen = 'Room Bed Screen' | 'Assign Bed' | 'Bed Detail' | 'Reservation Detail';

/** Tells the analytics what the doctor did, and with which stay. */
export const logWardEvent = (name: string, screen: WardScreen, reservation_id?: number) =>
  logDoctorEvent(name, screen, reservation_id ? { reservation_id } : undefined);
