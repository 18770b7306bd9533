/*
 * Merges two sources of visits, stored walk-ins and appointments that have begun, into one list
 * and shapes its rows for the app. An appointment's visit is built anew at each call, so assigning
 * to a field of such a row changes nothing in the appointment. The lookups by id and by record
 * search the merged list, and the views accept a row from either source.
 */
import type {
  PatientVisitDetail,
  PatientVisitOfRecord,
  PatientVisitRow,
  VisitStatus,
} from '../../../src/api/records/medicalRecords.ts';
import {
  type AppointmentRecord,
  appointments,
  hasBegun,
  healthRecordIdOf,
  visitIdOf,
  zoned,
} from '../../appointments/appointments.ts';
import { doctorById } from '../../doctors/accounts.ts';
import { persons } from '../../patients/persons.ts';
import { Table } from '../../Table.ts';

/**
 * Everything a detail holds beside its data block; detailOf spreads it next to that block, so the
 * type keeps it from bringing a second one.
 */
export type Findings = Omit<PatientVisitDetail, 'data'>;

/** A patient at a clinic, with or without an appointment. */
export type VisitRow = {
  id: number;
  personId: number;
  clinicId: number;
  roomId: number;
  doctorId?: number;
  /** As the hospital's system writes him, when the platform doesn't know him */
  doctorName?: string;
  start: Date;
  status: VisitStatus;
  reason: string;
  findings: Findings;
  /** The hospital's system has the findings; the platform learns of them when it is asked to look. */
  isLate?: boolean;
  /** The hospital's system doesn't answer for this one. */
  isUnreachable?: boolean;
};

/** Those without an appointment */
export const walkIns = new Table<VisitRow>(140_001);

const ofAppointment = (record: AppointmentRecord): VisitRow => {
  const { personId, clinicId, roomId, doctorId, start, visitStatus, reason, report } = record;
  return {
    id: visitIdOf(record),
    personId,
    clinicId,
    roomId,
    doctorId,
    start,
    status: visitStatus,
    reason: reason ?? '',
    findings: report
      ? { file_list: [{ name: 'Kết quả khám', url: `storage/${report.pdf_file}` }] }
      : {},
  };
};

/** The newest first */
export const allVisits = () =>
  [...walkIns.rows, ...appointments.rows.filter(hasBegun).map(ofAppointment)].sort(
    (a, b) => +b.start - +a.start,
  );

/**
 * The id may come as text. Number(undefined) is NaN, which equals no id, so a missing one finds
 * nothing.
 */
export const visitById = (id: string | undefined) =>
  allVisits().find((visit) => visit.id === Number(id));

export const visitsOfRecord = (recordId: number) =>
  allVisits().filter((visit) => healthRecordIdOf(visit) === recordId);

/**
 * Gives a falsy value when the visit has no doctor id or the id is unknown, and viewOfVisit then
 * leaves the doctor out.
 */
const doctorNameOf = ({ doctorId }: VisitRow) => doctorId && doctorById(doctorId)?.name;

const commonOf = ({ status, reason }: VisitRow) => ({ status, visit_reason: reason });

export const viewOfVisit = (visit: VisitRow): PatientVisitRow => {
  const name = doctorNameOf(visit);
  return {
    id: visit.id,
    ...commonOf(visit),
    start_time: zoned(visit.start),
    ...(visit.doctorName && { doctor_ref_name: visit.doctorName }),
    ...(name && { doctor: { User: { name } } }),
  };
};

export const viewInRecord = (visit: VisitRow): PatientVisitOfRecord => {
  const { id, doctor, start_time, doctor_ref_name } = viewOfVisit(visit);
  return {
    patient_visit_id: id,
    ...commonOf(visit),
    patient_visit: {
      start_time,
      doctor_ref_name,
      ...(doctor && { doctor: { user: doctor.User } }),
    },
  };
};

/**
 * An unknown person gets an empty name and no phone. While isLate is set the findings stay out,
 * because spreading false adds nothing.
 */
export const detailOf = (visit: VisitRow): PatientVisitDetail => {
  const { name = '', phone } = persons.byId(visit.personId) ?? {};
  const { start, status, findings, isLate } = visit;
  return {
    data: { person: { name, ...(phone && { phone }) }, start_time: zoned(start), status },
    ...(!isLate && findings),
  };
};
