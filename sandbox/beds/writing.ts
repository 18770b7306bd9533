import type {
  ReservationAnswer,
  ReservationBody,
  TransferBody,
} from '../../src/api/records/beds.ts';
import { now } from '../clock.ts';
import { fromWallTime, wallTime } from '../hospitalClock.ts';
import { medicalRecords } from '../medicalRecords/records.ts';
import { type Call, type Requests, refusal } from '../router.ts';
import { ownClinic } from '../workspaces/workspaces.ts';
import { beds, nameOfRoom } from './beds.ts';
import { addBeginning, addEntry, addMove, addNote, diaryOf, NOTE } from './diary.ts';
import {
  CANCELLED,
  DISCHARGED,
  isFree,
  isPossible,
  isRunning,
  MOVED,
  otherStayOf,
  RUNNING,
  type Span,
  type StayRow,
  stays,
  untilNow,
} from './stays.ts';

export const ownStay = (call: Call, id?: string | number | null) => {
  const stay = stays.get(id);
  ownClinic(call, stay.bed.room.floor.clinicId);
  return stay;
};

const runningStay = (call: Call, id?: string | number) => {
  const stay = ownStay(call, id);
  if (!isRunning(stay)) throw refusal(400, { message: 'The stay has ended' });
  return stay;
};

/** What the body asks for, checked against the ward as it is at this moment. */
const placeFor = (call: Call, except?: StayRow) => {
  const body: ReservationBody = call.body;
  const clinicId = ownClinic(call, body.workspace_id);
  const span: Span = { from: fromWallTime(body.date_in), to: fromWallTime(body.date_out) };
  if (!isPossible(span)) throw refusal(400, { message: 'Not a span of half hours' });
  const record = medicalRecords.byId(body.emr_id);
  const bed = beds.byId(body.bed_id);
  const fits =
    record?.clinicId === clinicId &&
    record.personId === body.patient_id &&
    bed?.room.floor.clinicId === clinicId &&
    bed.room.id === body.room_id;
  if (!record || !bed || !fits) throw refusal(400, { message: 'Patient, record and bed differ' });
  // The next patient may have come to a bed that is still somebody's.
  const isThere = except?.bed === bed && except.dateIn <= now();
  const needed = isThere ? span : untilNow(span);
  return { span, needed, record, bed, other: otherStayOf(record.id, needed, except) };
};

type Place = ReturnType<typeof placeFor>;

const conflictWith = ({ bed }: StayRow): ReservationAnswer => ({
  err: { Reservation: { bed: { name: bed.name }, room: { name: nameOfRoom(bed.room) } } },
});

const taken = () => refusal(400, { message: 'The bed is taken' });

const begin = ({ span, record, bed }: Place, previous?: StayRow) => {
  return stays.add({
    recordId: record.id,
    bed,
    status: RUNNING,
    dateIn: span.from,
    dateOut: span.to,
    previousId: previous?.id,
  });
};

const create = (call: Call): ReservationAnswer => {
  const place = placeFor(call);
  if (place.other) return conflictWith(place.other);
  if (!isFree(place.bed, place.needed)) throw taken();
  const stay = begin(place);
  addBeginning(stay, call.account.doctorId);
  return { data: { ID: stay.id } };
};

const transfer = (call: Call): ReservationAnswer => {
  const { previous_reservation_id }: TransferBody = call.body;
  const previous = runningStay(call, previous_reservation_id);
  const place = placeFor(call, previous);
  const { needed, record, bed, other } = place;
  if (other || record.id !== previous.recordId || !isFree(bed, needed, previous)) throw taken();
  const stay = begin(place, previous);
  Object.assign(previous, { endedAt: now(), status: MOVED });
  addMove(previous, stay, call.account.doctorId);
  return { data: { ID: stay.id } };
};

const changeTimes = (call: Call): ReservationAnswer => {
  const stay = runningStay(call, call.params.id);
  const { span, needed, record, bed, other } = placeFor(call, stay);
  // Its own bed may be another patient's by then.
  if (record.id !== stay.recordId || bed !== stay.bed)
    throw refusal(400, { message: 'Only the times change' });
  if (other) return conflictWith(other);
  if (!isFree(bed, needed, stay)) throw taken();
  const former = [stay.dateIn, stay.dateOut].map((date) => wallTime(date).slice(0, 16));
  const content = `Đã đổi thời gian nằm, trước đó là ${former.join(' – ').replaceAll('T', ' ')}`;
  // From then on the bed may be given to somebody else.
  addNote(stay, call.account.doctorId, content);
  stay.dateIn = span.from;
  stay.dateOut = span.to;
  return { data: { ID: stay.id } };
};

const end = (call: Call) => {
  const { status } = call.body;
  if (status !== CANCELLED && status !== DISCHARGED) throw refusal(400, { message: 'No end' });
  const stay = runningStay(call, call.params.id);
  // Whatever comes along: he could have left before he came to harm here.
  stay.endedAt = now();
  stay.status = status;
  addEntry(stay, status, call.account.doctorId);
  return {};
};

export const writingRequests: Requests = {
  'POST api/go/reservations/create': create,
  'POST api/go/reservations/transfer': transfer,
  'PUT api/go/reservations/update/:id': changeTimes,
  'PUT api/go/reservations/change-state/:id': end,
  'GET api/go/emr_notes': (call) => ({
    data: diaryOf(ownStay(call, call.query.get('reservation_id'))),
  }),
  'POST api/go/emr_notes/create': (call) => {
    const { reservation_id, content, status } = call.body;
    const stay = runningStay(call, reservation_id);
    if (status !== NOTE) throw refusal(400, { message: 'Not a note' });
    addNote(stay, call.account.doctorId, String(content ?? ''));
    return {};
  },
};
