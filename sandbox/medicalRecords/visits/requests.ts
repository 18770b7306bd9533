/*
 * Answers the requests about health records and patient visits. Handlers find the record or visit,
 * check that the caller belongs to the clinic or cares for the patient, then filter, page and
 * shape the rows; a failed check throws a refusal that ends the request. The samples are imported
 * only to fill the visits. One handler changes state: the sync clears a flag on the visit, which
 * alters what later detail requests return.
 */
import { healthRecordIdOf } from '../../appointments/appointments.ts';
import { refuse } from '../../carePlans/access.ts';
import { fromWallTime } from '../../hospitalClock.ts';
import { ownPatient } from '../../patients/access.ts';
import { persons } from '../../patients/persons.ts';
import { type Call, matches, pageOf, type Requests, withAddresses } from '../../router.ts';
import { roomsOfClinic } from '../../workingTime/workingTime.ts';
import { hasMember, ownClinic } from '../../workspaces/workspaces.ts';
import { allHealthRecords, viewOfHealthRecord } from './healthRecords.ts';
import './samples.ts';
import {
  allVisits,
  detailOf,
  type VisitRow,
  viewInRecord,
  viewOfVisit,
  visitById,
  visitsOfRecord,
} from './visits.ts';

/** Consulting rooms joined by ",", empty for all */
const inRooms = (query: URLSearchParams) => {
  // Splitting '' gives [''], which `Number` would turn into room 0 and so match no real room.
  // Dropping empty parts first makes a missing or empty parameter mean all rooms, while '903,904'
  // gives [903, 904].
  const ids = (query.get('cr_id') ?? '').split(',').filter(Boolean).map(Number);
  return ({ roomId }: VisitRow) => ids.length === 0 || ids.includes(roomId);
};

const inSpan = (query: URLSearchParams) => {
  // `||` also catches a parameter that is present but empty. Both ends of the span are included.
  const from = fromWallTime(query.get('from') || '1900-01-01');
  const to = fromWallTime(query.get('to') || '9999-01-01');
  return ({ start }: VisitRow) => from <= start && start <= to;
};

/**
 * Checks only that the record exists, not who asks. Each caller has to follow it with `ownPatient`
 * or `ownClinic`.
 */
const knownRecord = ({ query }: Call) => {
  const record = allHealthRecords().find(({ id }) => id === Number(query.get('health_record_id')));
  if (!record) throw refuse(404, 'Unknown health record');
  return record;
};

/** Colleagues of the clinic read it, and who cares for the patient. */
const readableVisit = (call: Call) => {
  const visit = visitById(call.params.id);
  if (!visit) throw refuse(404, 'Unknown visit');
  // Called only for its refusal; members of the visit's clinic skip it.
  if (!hasMember(visit.clinicId, call.account.doctorId)) ownPatient(call, visit.personId);
  return visit;
};

const recordsOfClinic = (call: Call) => {
  const { query } = call;
  const clinicId = ownClinic(call, query.get('clinic_id'));
  const records = allHealthRecords().filter((record) => record.clinicId === clinicId);
  // Counts all the clinic's records, before room, dates and keyword are looked at.
  if (query.get('returntype') === 'countrecord') return { total: records.length };
  const [isInRoom, isInSpan] = [inRooms(query), inSpan(query)];
  // Room and span must hold for the same visit. As a set of record ids, it lists a patient with
  // several such visits once.
  const seen = new Set(
    allVisits()
      .filter((visit) => isInRoom(visit) && isInSpan(visit))
      .map(healthRecordIdOf),
  );
  const found = records.filter(({ id, personId }) => {
    const { name, phone } = persons.byId(personId) ?? {};
    return seen.has(id) && matches(query.get('keyword'), name, phone);
  });
  const { data, page } = pageOf(found, query, 15);
  return { data: data.map(viewOfHealthRecord), page };
};

export const visitRequests: Requests = {
  'GET api/go/health_records': recordsOfClinic,
  'GET api/go/consulting_rooms': (call) => ({
    data: roomsOfClinic(ownClinic(call, call.query.get('ws_id'))),
  }),
  'GET api/go/health_profiles/health_records': (call) => {
    const patient = ownPatient(call, call.query.get('person_id'));
    const own = allHealthRecords().filter(({ personId }) => personId === patient.id);
    return { data: own.map(viewOfHealthRecord) };
  },
  'GET api/go/health_profiles/health_records/patient_visit': (call) => {
    const { id, personId } = knownRecord(call);
    // `ownPatient` vouches only for the person named in the query, so the record must be shown to
    // belong to that same person.
    if (ownPatient(call, call.query.get('person_id')).id !== personId)
      throw refuse(422, 'Another patient’s record');
    const { data, page } = pageOf(visitsOfRecord(id), call.query);
    return { data: data.map(viewInRecord), page };
  },
  'GET api/go/patient_visits': (call) => {
    const { id, clinicId } = knownRecord(call);
    ownClinic(call, clinicId);
    // Rooms are filtered before paging, so that the page counts only matching visits.
    const { data, page } = pageOf(visitsOfRecord(id).filter(inRooms(call.query)), call.query);
    return { data: data.map(viewOfVisit), page };
  },
  'GET api/go/health_profiles/health_records/patient_visit/:id': (call) =>
    withAddresses(call.request, detailOf(readableVisit(call))),
  'POST api/go/zeva-hv/sync-raw-health-record-by-pv-id/:id': (call) => {
    const visit = readableVisit(call);
    // Refusing before the flag is cleared keeps the visit late, so a failed sync changes nothing.
    if (visit.isUnreachable) throw refuse(500, 'The hospital does not answer');
    visit.isLate = false;
    return {};
  },
};
