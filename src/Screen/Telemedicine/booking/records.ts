import type {
  Appointment,
  AppointmentBody,
  AppointmentTimeSlot,
  ConsultingRoom,
  RescheduleBody,
  RoomCallBody,
} from '../../../api/records/appointments';
import type { Person } from '../../../api/records/patients';
import type { Id } from '../../../api/records/values';
import type { TextKey } from '../../../i18n/textKey';
import { localTime } from '../../../utils/dates';
import { DAY, TIME } from '../../../utils/timeFormats';
import { ONLINE } from '../records';

/** What booking reads of a patient. */
export type BookedPerson = Pick<Person, 'id' | 'name' | 'phone' | 'parent_type' | 'user_id'>;

type BookedRoom = Pick<ConsultingRoom, 'id' | 'name'>;

export const methods = [
  { id: 1, label: 'AppointmentCreate.offline' },
  { id: ONLINE, label: 'AppointmentCreate.online' },
] as const;

type Method = (typeof methods)[number];

/** The doctor and the workspace that he works in at the moment. */
export type Place = { doctorId: Id; workspaceId: Id };

/** All that an appointment needs to be booked. */
export type Booking = {
  person: BookedPerson;
  room: BookedRoom;
  method: Method;
  slot: AppointmentTimeSlot;
  note: string;
};

/** A booking as far as the doctor has filled it in. */
export type Wish = Pick<Booking, 'method' | 'note'> &
  Partial<Pick<Booking, 'person' | 'room'>> & { slot: Booking['slot'] | null };

/** What keeps an appointment from being booked, the first thing only */
export const checkBooking = ({ slot, person, room }: Wish): TextKey | undefined => {
  if (!slot) return 'AppointmentEditScreen.alertTime';
  if (!person) return 'common.alertContent.alertPatient';
  return room ? undefined : 'common.alertContent.alertWorkspace';
};

export const hoursText = ({ start_time, end_time }: AppointmentTimeSlot) =>
  [start_time, end_time].map((time) => localTime(time).format(TIME)).join(' - ');

/** A list that was loaded anew gives the same slot another `id`. */
export const isSameSlot = (slot: AppointmentTimeSlot, other: AppointmentTimeSlot | null) =>
  slot.start_time === other?.start_time &&
  slot.start_minute === other.start_minute &&
  slot.end_hour === other.end_hour &&
  slot.end_minute === other.end_minute;

const MINUTE = 60_000;

export const bookingBodyOf = (
  { person, room, method, slot, note }: Booking,
  carePlanId: Id,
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
  slot_duration: Math.round(localTime(slot.end_time).diff(slot.start_time) / MINUTE),
  slot_price: slot.price ?? null,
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

export const rescheduleBodyOf = (
  appointment: Pick<Appointment, 'method' | 'person_id' | 'clinic_id'>,
  slot: AppointmentTimeSlot,
  note: string,
  doctorId: Id,
): RescheduleBody => {
  const date = localTime(slot.start_time).format(DAY);
  return {
    appt_time: `${slot.start_hour_full}:${slot.start_minute} ${date}`,
    appt_time_end: `${slot.end_hour_full}:${slot.end_minute} ${date}`,
    // Its own one: the doctor may look at another workspace.
    clinic_id: appointment.clinic_id,
    doctor_id: doctorId,
    method: appointment.method,
    note,
    person_id: appointment.person_id,
  };
};
