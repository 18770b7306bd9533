import { store } from '../../store/store';

export type WardScreen = 'Room Bed Screen' | 'Assign Bed' | 'Bed Detail' | 'Reservation Detail';

/** Tells the analytics what the doctor did, and with which stay. */
export const logWardEvent = (name: string, Screen: WardScreen, reservation_id?: number) => {
  const session = store.getState().authStackReducer.auth_stack;
  $amp.logEvent(name, {
    Screen,
    'doctor id': session?.doctorID ?? 'no id',
    'doctor name': session?.name ?? 'no name',
    timestamp: new Date().toString(),
    ...(reservation_id && { reservation_id }),
  });
};
