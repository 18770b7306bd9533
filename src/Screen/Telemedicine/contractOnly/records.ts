import type { Appointment, AppointmentTimeSlot } from '../../../api/records/appointments';
import { ONLINE, timeText } from '../records';

/** What the doctor changes in an appointment. */
export type Rescheduling = {
  slot: AppointmentTimeSlot | null;
  /** When the appointment is, in words: a colleague may have moved it as well. */
  time: string;
  note: string;
  /** Empty to leave it as it is */
  price: string;
};

export const unchanged = (
  appointment?: Pick<Appointment, 'note' | 'start_time' | 'date'>,
): Rescheduling => ({
  slot: null,
  time: appointment ? timeText(appointment) : '',
  note: appointment?.note ?? '',
  price: '',
});

/** An online visit can get another price while it is new. */
export const mayChangePrice = ({ method, status }: Appointment) =>
  method === ONLINE && status === 1;
