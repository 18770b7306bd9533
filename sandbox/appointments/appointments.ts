import type {
  Appointment,
  AppointmentMethod,
  Invoice,
  PatientVisit,
  UpcomingAppointment,
} from '../../src/api/records/appointments.ts';
import type { StoredPath } from '../../src/api/records/values.ts';
import { dayTime, MINUTE, now } from '../clock.ts';
import { doctorById } from '../doctors/accounts.ts';
import { organisations } from '../organisations/samples.ts';
import { persons, viewOfPerson } from '../patients/persons.ts';
import { countFrom, Table } from '../Table.ts';
import { findOpenRoom } from '../videoRooms/OpenRoom.ts';
import { createRoomCall, roomCallOf } from '../videoRooms/rooms.ts';
import { roomById } from '../workingTime/workingTime.ts';
import { hasMember, workspaceById } from '../workspaces/workspaces.ts';

/** 1 waiting, 5 finished, 8 missed */
type VisitStatus = 1 | 5 | 8;

export type AppointmentRecord = {
  id: number;
  method: AppointmentMethod;
  status: 1 | 2;
  start: Date;
  end: Date;
  note: string | null;
  /** Why the patient comes. */
  reason: string | null;
  createdAt: Date;
  personId: number;
  planId: number | null;
  doctorId: number;
  clinicId: number;
  roomId: number;
  visitStatus: VisitStatus;
  invoice: Invoice | null;
  report: { pdf_file: StoredPath; createdAt: Date } | null;
};

/** Visits and health records are kept with their appointment and patient. */
const VISIT_OFFSET = 100_000;
const HEALTH_RECORD_OFFSET = 10_000;

export const healthRecordIdOf = ({ personId, clinicId }: { personId: number; clinicId: number }) =>
  personId + clinicId * HEALTH_RECORD_OFFSET;

export const appointments = new Table<AppointmentRecord>(6001);

const nextInvoiceId = countFrom(6501);

/** An invoice of an online appointment, unpaid. */
export const newInvoice = (price: number): Invoice => {
  const id = nextInvoiceId();
  return { id, code: `HD${id}`, token: `hd-${id}`, price, status: 1, verify_photo: null };
};

/** Cancelled after their patients had paid, who may ask for their money */
const paidInVain: AppointmentRecord[] = [];

export const cancelVisit = (visit: AppointmentRecord) => {
  appointments.remove(visit);
  if (visit.invoice && visit.invoice.status !== 1) paidInVain.push(visit);
};

export const appointmentOfInvoice = (id: number | string) =>
  [...appointments.rows, ...paidInVain].find(({ invoice }) => invoice?.id === Number(id));

const WAITING = 1;

/** From then on it belongs to the patient's record, held or not. */
export const hasBegun = ({ start, visitStatus }: AppointmentRecord) =>
  visitStatus !== WAITING || start <= now();

/** What ended after that may still go on: it began late. */
const graceAgo = () => new Date(now().getTime() - 15 * MINUTE);

/** While he works there: his colleagues see to the rest. */
export const isVisitOf = ({ doctorId, clinicId }: AppointmentRecord, id: number) =>
  doctorId === id && hasMember(clinicId, id);

export const openVisitRoom = (visit: AppointmentRecord) => {
  const { id, clinicId, doctorId, personId } = visit;
  const { name = '', phone } = persons.byId(personId) ?? {};
  const call = {
    appt_id: id,
    clinic_id: clinicId,
    doctor_id: doctorId,
    person_id: personId,
    name,
    receiver_phone: phone ?? '',
    status: 1,
  } as const;
  // Patients would go on coming to him there, as to a doctor of the house.
  return createRoomCall(call, () => !!appointments.byId(id) && isVisitOf(visit, doctorId));
};

export const visitIdOf = ({ id }: AppointmentRecord) => id + VISIT_OFFSET;

export const appointmentOfVisit = (visitId: number | string) =>
  appointments.byId(Number(visitId) - VISIT_OFFSET);

/** The clinic's digits with a "Z", from which the app takes seven hours again. */
export const zoned = (date: Date) => `${dayTime(date).replace(' ', 'T')}Z`;

const clinicOf = (clinicId: number) => {
  const workspace = workspaceById(clinicId);
  const org_name = organisations.find(({ id }) => id === workspace?.org_id)?.name ?? '';
  return { id: clinicId, name: workspace?.name ?? '', org_name };
};

const patientOf = ({ id, personId }: AppointmentRecord) => {
  const person = persons.byId(personId);
  if (!person) throw new Error(`Appointment ${id} has no patient`);
  return viewOfPerson(person);
};

const roomOf = ({ id: appointmentId, roomId }: AppointmentRecord) => {
  const room = roomById(roomId);
  if (!room) throw new Error(`Appointment ${appointmentId} has no consulting room`);
  const { id, name, address } = room;
  return { id, name, address };
};

export const viewOfAppointment = (record: AppointmentRecord): Appointment => {
  const [start_time, end_time] = [dayTime(record.start), dayTime(record.end)];
  return {
    id: record.id,
    request_id: null,
    request: null,
    method: record.method,
    status: record.status,
    start_time,
    end_time,
    date: `${start_time.slice(0, 10)} 00:00:00`,
    appt_time: start_time,
    appt_time_end: end_time,
    note: record.note,
    created_at: dayTime(record.createdAt),
    person_id: record.personId,
    person: patientOf(record),
    person_diseases_id: record.planId,
    doctor_id: record.doctorId,
    doctor: { id: record.doctorId, name: doctorById(record.doctorId)?.name ?? '' },
    clinic_id: record.clinicId,
    clinic: clinicOf(record.clinicId),
    consulting_room: roomOf(record),
    invoice: record.invoice,
    room_call: roomCallOf(record.id) ?? null,
    appt_patient_visit: { id: visitIdOf(record) },
    appt_consultation: record.report && {
      pdf_file: record.report.pdf_file,
      created_at: dayTime(record.report.createdAt),
    },
  };
};

export const visitOf = (record: AppointmentRecord): PatientVisit => ({
  id: visitIdOf(record),
  cr_id: record.roomId,
  doctor_id: record.doctorId,
  person_id: record.personId,
  clinic_id: record.clinicId,
  appt_id: record.id,
  status: record.visitStatus,
  start_time: zoned(record.start),
  visit_reason: record.reason,
  doctor_ref_name: null,
  health_record_id: healthRecordIdOf(record),
});

const isPatientInRoom = ({ id }: AppointmentRecord) => {
  const places = findOpenRoom(roomCallOf(id)?.room100ms_id ?? '')?.places ?? [];
  return places.some(({ role }) => role.name === 'patient');
};

/**
 * What a doctor still has before him, the next one first. Whoever is late, or whose phone starts anew
 * during a visit, finds the waiting patient here.
 */
export const upcomingOf = (doctorId: number, since = graceAgo()) =>
  appointments.rows
    .filter((record) => isVisitOf(record, doctorId))
    .filter(({ visitStatus }) => visitStatus === WAITING)
    .filter((record) => record.end > since || isPatientInRoom(record))
    .sort((a, b) => a.start.getTime() - b.start.getTime());

export const viewOfUpcoming = (record: AppointmentRecord): UpcomingAppointment => {
  const { name, address } = roomOf(record);
  const start_time = dayTime(record.start);
  return {
    id: record.id,
    patient_name: patientOf(record).name,
    time: zoned(record.start),
    start_time,
    date: `${start_time.slice(0, 10)} 00:00:00`,
    method: record.method,
    appt: { method: record.method },
    appt_reason: record.reason,
    location: `${name}, ${address}`,
  };
};
