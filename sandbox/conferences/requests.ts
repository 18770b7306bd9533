/*
 * Serves the pages of a conference: its rooms, groups, sessions, members and registrants, with the
 * check-in and video handlers merged into the same table. Access rests on `askedConference`, which
 * the handlers for a single conference call directly or reach through `roomFor`; the two lists
 * that span conferences filter by the account's registrations instead. Rows are filtered and
 * sorted, then cut to a page, and only then turned into what the app gets.
 */
import type { CircleMember, CircleUserInfo } from '../../src/api/records/circles.ts';
import { userInfoOf } from '../circles/views.ts';
import { accountOfDoctor } from '../doctors/accounts.ts';
import { sessions } from '../liveSessions/sessions.ts';
import { type Call, matches, pageOf, type Requests, refusal, withAddresses } from '../router.ts';
import { checkinRequests } from './checkin.ts';
import { type ConferenceRoom, viewOfRoom } from './conferences.ts';
import { registrants } from './registrantSamples.ts';
import { conferenceGroups, conferenceRooms, conferences } from './samples.ts';
import './sessionSamples.ts';
import { paperOf, sessionFor, sessionsOf } from './sessions.ts';
import { videoRequests } from './videoRequests.ts';

/**
 * Sorts a copy, so the shared sample arrays keep their order. A row without a key counts as 0:
 * first when ascending, last when descending, as long as the other keys are positive.
 */
const sorted = <Row>(rows: Row[], { query }: Call, keyOf: (row: Row) => number | undefined) => {
  const direction = query.get('order') === 'desc' ? -1 : 1;
  return rows.toSorted((a, b) => direction * ((keyOf(a) ?? 0) - (keyOf(b) ?? 0)));
};

const ownConferences = ({ account }: Call) => account.doctor.conferences;

/** The conference that a list is asked for, by somebody who takes part in it. */
const askedConference = (call: Call, id = Number(call.query.get('conference_id'))) => {
  // An unknown conference gives 404 and one that the account isn't registered for gives 403.
  // Callers can rely on the returned conference being open to the account.
  const conference = conferences.find((one) => one.id === id);
  if (!conference) throw refusal(404, { message: 'No such conference' });
  if (!ownConferences(call).includes(id)) throw refusal(403, { message: 'Not registered' });
  return conference;
};

const conferenceList = (call: Call) => {
  // Without the parameter this is [0], not an empty list. Conferences that the account isn't
  // registered for are left out without an error.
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
  // `is_faculty` counts as set with any text, even "false" or "0". It keeps the rooms where the
  // doctor chairs or speaks; being on a room's staff isn't enough.
  const rows = conferenceRooms.filter(
    ({ conference_id, conference_group_id, chairIds, speakerIds }) =>
      ownConferences(call).includes(conference_id) &&
      (!group || conference_group_id === Number(group)) &&
      (!query.get('is_faculty') || [...chairIds, ...speakerIds].includes(account.doctorId)),
  );
  // Any other `sort_by`, or none, sorts by start time.
  const isByOrder = query.get('sort_by') === 'conf_order';
  const { data, page } = pageOf(
    sorted(rows, call, ({ conf_order, start_time }) => (isByOrder ? conf_order : start_time)),
    query,
  );
  return withAddresses(call.request, { data: data.map(viewOfRoom), page });
};

const roomFor = (call: Call, id: unknown) => {
  const room = conferenceRooms.find((one) => one.id === Number(id));
  if (!room) throw refusal(404, { message: 'No such conference room' });
  // Called for its refusal alone: a room is open to whoever is registered for its conference.
  askedConference(call, room.conference_id);
  return room;
};

const memberOf =
  (room: ConferenceRoom, role: CircleMember['role']) =>
  (doctorId: number): CircleMember => {
    // A doctor without an account still gets a row, with user id 0 and, if nothing is found for
    // that id, no name or avatar.
    const userId = accountOfDoctor(doctorId)?.id ?? 0;
    const user_info: Partial<CircleUserInfo> = userInfoOf(userId) ?? {};
    const { name, avatar, doctor_infor: doctor } = user_info;
    // Made from both numbers so that it stays the same between requests: doctor 501 in room 8602
    // gets 8602501. It is unique as long as doctor ids stay below 1000.
    return {
      id: room.id * 1000 + doctorId,
      circle_id: room.id,
      user_id: userId,
      role,
      status: 2,
      name,
      avatar,
      doctor,
      user_info,
    };
  };

const roomMembers = (call: Call) => {
  const room = roomFor(call, call.params.id);
  const role = Number(call.query.get('role')) as 1 | 4 | 5;
  // Role 1 stands for the staff, 4 for the chairs and 5 for the speakers. A missing or different
  // role gives an empty page, not an error.
  const ids = { 1: room.staffIds ?? [], 4: room.chairIds, 5: room.speakerIds }[role] ?? [];
  return pageOf(ids.map(memberOf(room, role)), call.query);
};

const sessionList = (call: Call) => {
  const { id } = askedConference(call);
  // Sorted by the rules of Vietnamese, and before paging, so that the order runs on from one page
  // to the next.
  const rows = sessionsOf(id)
    .filter(({ title }) => matches(call.query.get('keyword'), title))
    .toSorted((a, b) => a.title.localeCompare(b.title, 'vi'));
  const { data, page } = pageOf(rows, call.query);
  return withAddresses(call.request, { data: data.map(sessionFor(call.account.id)), page });
};

const sessionDetail = (call: Call) => {
  const session = sessions.get(call.params.id);
  // The session's circle must be a conference room open to the caller. A session of an ordinary
  // circle ends in 404 here, before its details are put together.
  roomFor(call, session.circle_id);
  return withAddresses(call.request, {
    circle_session_data: { ...sessionFor(call.account.id)(session), ...paperOf(session) },
  });
};

const registrantList = (call: Call) => {
  const { id } = askedConference(call);
  // Without the parameter this is 0, which no registrant has, so the list is empty.
  const type = Number(call.query.get('registration_type'));
  const rows = registrants.filter(
    ({ conference_id, registration_type, name, user_infor }) =>
      conference_id === id &&
      registration_type === type &&
      matches(call.query.get('keyword'), name, user_infor?.email),
  );
  return pageOf(
    sorted(rows, call, ({ highline_order }) => highline_order),
    call.query,
  );
};

export const conferenceRequests: Requests = {
  'GET api/go/conference': conferenceList,
  'GET api/go/conference/:id': (call) => askedConference(call, Number(call.params.id)),
  'GET api/go/conference/conference_circle': roomList,
  'GET api/go/conference/conference_circle/:id': (call) =>
    withAddresses(call.request, viewOfRoom(roomFor(call, call.params.id))),
  'GET api/go/conference/conference_circle/:id/members': roomMembers,
  'GET api/go/conference/conference_groups': (call) => {
    // The check comes before the filter, so a stranger gets 403 and not an empty list.
    const { id } = askedConference(call);
    return pageOf(
      conferenceGroups.filter(({ conference_id }) => conference_id === id),
      call.query,
    );
  },
  'GET api/go/conference/conference_session': sessionList,
  'GET api/go/conference/schedules/:id': sessionDetail,
  'GET api/go/conference/conference_registrants': registrantList,
  ...checkinRequests,
  ...videoRequests,
};
