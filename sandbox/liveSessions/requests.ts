/*
 * Answers the requests about a circle's planned sessions and keeps the sessions in step with the
 * circle. A change first looks up the session or circle, then has `circleFor` check the caller's
 * right, and then checks and stores the fields. When a circle is removed its sessions go too, and
 * a member who leaves is taken off those that haven't ended. Sessions are sent out through
 * `viewOfSession`, which is given the caller's id because the reminder is his own. A control also
 * switches a circle's stream.
 */
import type { CircleScheduleBody } from '../../src/api/records/liveStreams.ts';
import { circles, joinedMembers, onCircleRemoved, onMembership } from '../circles/circles.ts';
import { circleFor, rightsIn } from '../circles/rights.ts';
import { MINUTE, now } from '../clock.ts';
import { addControl } from '../controls.ts';
import { isDoctor } from '../doctors/accounts.ts';
import { enclosed } from '../enclosed.ts';
import { tellDeedOf } from '../notices/notices.ts';
import { type Call, pageOf, type Requests, refusal } from '../router.ts';
import { setOnAir } from './circleRooms.ts';
import './samples.ts';
import { type SessionRecord, sessions, sessionsIn, viewOfSession } from './sessions.ts';
import { streamRequests } from './stream.ts';

onCircleRemoved((circleId) => {
  for (const session of sessionsIn(circleId)) sessions.remove(session);
});

// He would stand there as a speaker for good, whatever its title says by then.
onMembership(({ circle_id, userId }, isIn) => {
  if (isIn) return;
  // `duration` is in minutes: a session of 60 that began 59 minutes ago loses him as a speaker,
  // one that began 61 minutes ago keeps him on record.
  for (const session of sessionsIn(circle_id))
    if (session.schedule_date + (session.duration ?? 0) * MINUTE > now().getTime())
      session.speakerIds = session.speakerIds.filter((id) => id !== userId);
});

/** A session that the caller may change: he planned it and is still a member, or the circle is his. */
const ownSession = (call: Call) => {
  const session = sessions.get(call.params.id);
  const isPlanner = session.createdBy === call.account.id;
  circleFor(call, session.circle_id, isPlanner ? 'isMember' : 'isOwner');
  return session;
};

/**
 * Checks a session's fields. Speakers whom it already has may stay, even if they left the circle.
 */
const entriesOf = (body: CircleScheduleBody, circleId: number, former: number[] = []) => {
  const { schedule_date, duration, title, content, status, presenter_ids } = body;
  const members = joinedMembers(circleId).map(({ userId }) => userId);
  const known = [...former, ...members.filter((id) => id && isDoctor(id))];
  // `Number.isFinite` converts nothing, so '60' as text is refused. The length is checked before
  // `every`, which would throw without a list and pass an empty one.
  const isWhole =
    [schedule_date, duration].every(Number.isFinite) &&
    title &&
    presenter_ids?.length > 0 &&
    presenter_ids.every((id) => known.includes(id)) &&
    // Somebody who speaks a thousand times would hold up the circle of all others.
    presenter_ids.length === new Set(presenter_ids).size;
  if (!isWhole) throw refusal(422, { message: 'Thông tin phiên trực tiếp chưa hợp lệ.' });
  return { schedule_date, duration, title, content, status, speakerIds: presenter_ids };
};

/** He would stand there with his portrait, above words that he has never heard of. */
const tellSpeakers = ({ account }: Call, session: SessionRecord, former: number[] = []) => {
  const { circle_id, title, speakerIds } = session;
  const deed = `ghi tên bạn là diễn giả của “${enclosed(title)}”`;
  // The caller knows of it already, and `former` holds those who need not be told again.
  for (const id of speakerIds)
    if (id !== account.id && !former.includes(id))
      tellDeedOf(account, id, 'CircleAcceptJoinToCircleNotify', { circle_id, deed });
};

const create = (call: Call) => {
  const { id: circle_id } = circleFor(call, call.body.circle_id, 'isOwner');
  const entries = entriesOf(call.body, circle_id);
  const createdBy = call.account.id;
  const session = sessions.add({ circle_id, ...entries, createdBy, remindedIds: [] });
  tellSpeakers(call, session);
  return viewOfSession(createdBy)(session);
};

const edit = (call: Call) => {
  const session = ownSession(call);
  // Must be read before `Object.assign` overwrites them, to tell below what is new.
  const { title, speakerIds } = session;
  // `entriesOf` throws before anything is assigned, so a refused edit leaves the session as it
  // was.
  Object.assign(session, entriesOf(call.body, session.circle_id, speakerIds));
  // From [4, 7] to [4, 7, 9] under the same title, just 9 is told; a new title tells all three,
  // less the caller.
  tellSpeakers(call, session, title === session.title ? speakerIds : []);
  // Translations of the former texts would contradict the new ones.
  if (session.circle_schedule_language) session.circle_schedule_language = [];
  return viewOfSession(call.account.id)(session);
};

const switchReminder = (call: Call) => {
  // The session comes from the query; `:id` in the path isn't read.
  const session = sessions.get(call.query.get('circle_schedule_id'));
  circleFor(call, session.circle_id, 'isMember');
  const { id } = call.account;
  // A toggle: with id 4, [4, 7] becomes [7], and the next call makes it [7, 4].
  session.remindedIds = session.remindedIds.includes(id)
    ? session.remindedIds.filter((reminded) => reminded !== id)
    : [...session.remindedIds, id];
  return viewOfSession(id)(session);
};

const list = ({ account, query }: Call) => {
  const circleId = Number(query.get('circle_id'));
  // A stranger gets an ordinary reply with `error`, where the other requests have `circleFor`
  // refuse him.
  if (!rightsIn(circleId, account.id).isMember) return { error: 'Not a member of this circle' };
  const from = Number(query.get('from_date'));
  // A missing or zero `to_date` leaves the end open, and a missing `from_date` counts as 0. Both
  // bounds are included.
  const to = Number(query.get('to_date')) || Number.POSITIVE_INFINITY;
  const isAsked = ({ schedule_date }: SessionRecord) =>
    schedule_date >= from && schedule_date <= to;
  return pageOf(sessionsIn(circleId).filter(isAsked).map(viewOfSession(account.id)), query);
};

export const liveSessionRequests: Requests = {
  ...streamRequests,
  'GET api/go/circle/schedule/list': list,
  'GET api/go/circle/schedule/:id': (call) => {
    const session = sessions.byId(call.params.id);
    if (!session) return {};
    circleFor(call, session.circle_id, 'isMember');
    return viewOfSession(call.account.id)(session);
  },
  'POST api/go/circle/schedule': create,
  'PUT api/go/circle/schedule/:id': edit,
  'DELETE api/go/circle/schedule/:id': (call) => {
    sessions.remove(ownSession(call));
    return {};
  },
  'POST api/go/circle/patient/notify/:id': switchReminder,
};

addControl({
  name: 'stream',
  title: 'The stream of an open circle begins, or ends when it isn’t on',
  fields: { circle: '8506', on: 'true' },
  run({ circle, on }) {
    const found = circles.byId(circle);
    // `setOnAir` would silently do nothing without a `live_room_id`, so the lack is told here.
    if (!found?.live_room_id) throw refusal(404, { message: `No open circle ${circle}` });
    setOnAir(found, !!on);
  },
});
