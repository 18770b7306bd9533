import type {
  Appointment,
  AppointmentBody,
  AppointmentTimeSlot,
  ConsultingRoom,
  Person,
  RescheduleBody,
  RoomCallBody,
} from '../../../api/records/appointments';
import type { Id } from '../../../api/records/values';
import { moment } from '../../../utils/dates';
import { ONLINE } from '../records';

/** What booking reads of a patient. */
export type BookedPerson = Pick<Person, 'id' | 'name' | 'phone' | 'parent_type' | 'user_id'>;

export const methods = [
  { id: 1, label: 'AppointmentCreate.offline' },
  { id: ONLINE, label: 'AppointmentCreate.online' },
] as const;

export type Method = (typeof methods)[number];

/** The doctor and the workspace that he works in at the moment. */
export type Place = { doctorId: Id; workspaceId: Id };

/** All that an appointment needs to be booked. */
export type Booking = {
  carePlanId: Id;
  person: BookedPerson;
  room: Pick<ConsultingRoom, 'id'>;
  method: Method;
  slot: AppointmentTimeSlot;
  note: string;
};

export const hoursOf = ({ start_time, end_time }: AppointmentTimeSlot) =>
  [start_time, end_time].map((time) => moment(time).format('HH:mm')).join(' - ');

/** A list that was loaded anew gives the same slot another `id`. */
export const isSameSlot = (slot: AppointmentTimeSlot, other: AppointmentTimeSlot | null) =>
  slot.start_time === other?.start_time &&
  slot.start_minute === other.start_minute &&
  slot.end_hour === other.end_hour &&
  slot.end_minute === other.end_minute;

const MINUTE = 60_000;

export const bookingBodyOf = (
  { carePlanId, person, room, method, slot, note }: Booking,
  { doctorId, workspaceId }: Place,
): AppointmentBody => ({
  clinic_id: workspaceId,
  cr_id: room.id,
  doctor_id: doctorId,
  method: method.id,
  note,
  person_id: person.id,
  person_diseases_id: carePlanId,
  price: slot.price ?? 0,
  start_time: slot.start_time,
  end_time: slot.end_time,
  slot_duration: Math.round(moment(slot.end_time).diff(slot.start_time) / MINUTE),
  slot_price: slot.price,
});

export const roomBodyOf = (
  appointmentId: Id,
  person: BookedPerson,
  { doctorId, workspaceId }: Place,
): RoomCallBody => ({
  appt_id: appointmentId,
  clinic_id: workspaceId,
  name: person.name,
  person_id: person.id,
  status: 1,
  receiver_phone: person.phone ?? '',
  doctor_id: doctorId,
});

export type Rescheduling = {
  appointment: Appointment;
  day: Date;
  slot: AppointmentTimeSlot;
  note: string;
  /** Empty to leave it as it is */
  price: string;
};

export const rescheduleBodyOf = (
  { method, person }: Pick<Appointment, 'method' | 'person'>,
  { day, slot, note }: Pick<Rescheduling, 'day' | 'slot' | 'note'>,
  { doctorId, workspaceId }: Place,
): RescheduleBody => {
  const date = moment(day).format('DD/MM/YYYY');
  return {
    appt_time: `${slot.start_hour_full}:${slot.start_minute} ${date}`,
    appt_time_end: `${slot.end_hour_full}:${slot.end_minute} ${date}`,
    clinic_id: workspaceId,
    doctor_id: doctorId,
    method,
    note,
    person_id: person.id,
  };
};

/** An online visit can get another price while it is new. */
export const mayChangePrice = ({ method, status }: Appointment) =>
  method === ONLINE && status === 1;
