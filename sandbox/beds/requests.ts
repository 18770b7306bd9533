import { addControl } from '../controls.ts';
import { dayAfter, fromWallTime, onDay } from '../hospitalClock.ts';
import { openRecordsOf, patientOf } from '../medicalRecords/records.ts';
import { type Call, matches, pageOf, type Requests } from '../router.ts';
import { ownClinic } from '../workspaces/workspaces.ts';
import { beds, bedsOfClinic, floors, isOnFloors } from './beds.ts';
import './samples.ts';
import {
  isFree,
  isRunning,
  occupancyOf,
  type Span,
  stays,
  staysOfClinic,
  touches,
  untilNow,
} from './stays.ts';
import {
  detailOfBed,
  gridBedIn,
  recordOf,
  rowOfStay,
  viewOfFreeBed,
  viewOfPatient,
  viewOfStay,
} from './views.ts';
import { ownStay, writingRequests } from './writing.ts';

const numbersIn = (list: string | null) => (list ?? '').split(',').filter(Boolean).map(Number);

/** To the minute */
const spanOf = (query: URLSearchParams): Span => ({
  from: fromWallTime(query.get('from') ?? ''),
  to: fromWallTime(query.get('to') ?? ''),
});

/** Of whole days, the last one included */
const daysOf = (query: URLSearchParams): Span => {
  const { from, to } = spanOf(query);
  return { from, to: dayAfter(to) };
};

const findStays = ({ query }: Call, clinicId: number) => {
  const span = daysOf(query);
  const states = numbersIn(query.get('status'));
  const floorIds = numbersIn(query.get('loc_ids'));
  const isNear = query.get('near_discharge') === '1';
  return staysOfClinic(clinicId)
    .filter((stay) => touches(stay, span) && isOnFloors(stay.bed, floorIds))
    .filter(({ status }) => states.length === 0 || states.includes(status))
    .filter((stay) => !isNear || (isRunning(stay) && stay.dateOut < onDay(2, '00:00')))
    .filter((stay) => {
      const record = recordOf(stay);
      return matches(query.get('keyword'), patientOf(record).name, record.ref_id);
    })
    .sort((a, b) => +b.dateIn - +a.dateIn || b.id - a.id);
};

const bedOfCall = (call: Call, id?: string | null) => {
  const bed = beds.get(id);
  ownClinic(call, bed.room.floor.clinicId);
  return bed;
};

const roomRequests: Requests = {
  'GET api/go/rooms/empty_beds': (call) =>
    occupancyOf(ownClinic(call, call.query.get('workspace_id')), daysOf(call.query)),
  'GET api/go/roombed/locations': (call) => {
    const clinicId = ownClinic(call, call.query.get('ws_id'));
    const data = floors.rows.filter((floor) => floor.clinicId === clinicId);
    return { data: data.map(({ id, Name }) => ({ id, Name })) };
  },
  'GET api/go/beds/statistics': (call) => {
    const clinicId = ownClinic(call, call.query.get('workspace_id'));
    const found = bedsOfClinic(clinicId, numbersIn(call.query.get('loc_ids')));
    return pageOf(found.map(gridBedIn(spanOf(call.query))), call.query, 100);
  },
  'GET api/go/beds/slots': (call) => {
    const span = untilNow(spanOf(call.query));
    const found = bedsOfClinic(ownClinic(call, call.query.get('workspace_id')));
    const free = found.filter((bed) => isFree(bed, span));
    return pageOf(free.map(viewOfFreeBed), call.query, 100);
  },
  'GET api/go/beds/:id': (call) => ({ data: detailOfBed(bedOfCall(call, call.params.id)) }),
};

const stayRequests: Requests = {
  'GET api/go/reservations/mobiles': (call) => {
    const { data, page } = pageOf(
      findStays(call, ownClinic(call, call.query.get('ws_id'))),
      call.query,
    );
    return { data: data.map(rowOfStay), page };
  },
  'GET api/go/reservations': (call) => {
    const bed = bedOfCall(call, call.query.get('bed_ids'));
    const span = daysOf(call.query);
    const found = staysOfClinic(bed.room.floor.clinicId).filter(
      (stay) => stay.bed === bed && touches(stay, span),
    );
    return { data: found.map(rowOfStay) };
  },
  'GET api/go/reservations/:id': (call) => ({ data: viewOfStay(ownStay(call, call.params.id)) }),
  'GET api/go/doctor/persons/ws': (call) => {
    const found = openRecordsOf(ownClinic(call, call.query.get('ws_id')))
      .filter((record) => matches(call.query.get('keyword'), patientOf(record).name, record.ref_id))
      .sort((a, b) => +b.updatedAt - +a.updatedAt || a.id - b.id);
    const { data, page } = pageOf(found, call.query);
    return { data: data.map(viewOfPatient), page };
  },
};

addControl({
  name: 'full-ward',
  title: 'So many more patients lie in the ward, several in a bed',
  fields: { count: '250' },
  run: ({ count }) => {
    const running = stays.rows.filter(isRunning);
    for (let index = 0; index < Number(count); index += 1) {
      const stay = running[index % running.length];
      if (stay) stays.add({ ...stay, id: undefined, previousId: undefined });
    }
  },
});

export const bedRequests: Requests = { ...roomRequests, ...stayRequests, ...writingRequests };
