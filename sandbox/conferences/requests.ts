import { type Call, pageOf, type Requests } from '../router.ts';
import { viewOfRoom } from './conferences.ts';
import { conferenceRooms, conferences } from './samples.ts';

const sorted = <Row>(rows: Row[], { query }: Call, keyOf: (row: Row) => number | undefined) => {
  const direction = query.get('order') === 'desc' ? -1 : 1;
  return rows.toSorted((a, b) => direction * ((keyOf(a) ?? 0) - (keyOf(b) ?? 0)));
};

const ownConferences = ({ account }: Call) => account.doctor.conferences;

const conferenceList = (call: Call) => {
  const asked = (call.query.get('conference_ids') ?? '').split(',').map(Number);
  const rows = conferences.filter(
    ({ id }) => asked.includes(id) && ownConferences(call).includes(id),
  );
  return pageOf(
    sorted(rows, call, ({ start_date }) => start_date),
    call.query,
  );
};

const roomList = (call: Call) => {
  const { account, query } = call;
  const group = query.get('conference_group_id');
  const rows = conferenceRooms.filter(
    ({ conference_id, conference_group_id, chairIds, speakerIds }) =>
      ownConferences(call).includes(conference_id) &&
      (!group || conference_group_id === Number(group)) &&
      (!query.get('is_faculty') || [...chairIds, ...speakerIds].includes(account.doctorId)),
  );
  const isByOrder = query.get('sort_by') === 'conf_order';
  const { data, page } = pageOf(
    sorted(rows, call, ({ conf_order, start_time }) => (isByOrder ? conf_order : start_time)),
    query,
  );
  return { data: data.map(viewOfRoom), page };
};

export const conferenceRequests: Requests = {
  'GET api/go/conference': conferenceList,
  'GET api/go/conference/conference_circle': roomList,
};
