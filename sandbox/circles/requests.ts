import { openCircleChat, renameCircleChat } from '../chat/migration.ts';
import { now } from '../clock.ts';
import { noteFound } from '../foundByCode.ts';
import { openCircleRooms } from '../liveSessions/circleRooms.ts';
import {
  type Call,
  envelope,
  matches,
  pageOf,
  paginator,
  type Requests,
  refusal,
} from '../router.ts';
import {
  circleMemberships,
  circles,
  joinedMembers,
  membershipOf,
  membershipsIn,
  newCode,
  removeCircle,
  roles,
  roomsOf,
  statuses,
  types,
} from './circles.ts';
import { memberRequests } from './memberRequests.ts';
import { circleFor, placeOf, rightsIn } from './rights.ts';
import './samples.ts';
import { circleOfRoom, viewByCode, viewOfCircle } from './views.ts';

/** As the requests name them */
const listed = new Map<string, number>([
  ['waiting', statuses.asked],
  ['pending', statuses.invited],
  ['accepted', statuses.joined],
]);

const circleList = (call: Call) => {
  const { account, query } = call;
  const status = listed.get(query.get('status') ?? 'accepted');
  const mine = new Set(
    circleMemberships.rows
      .filter((member) => member.userId === account.id && member.status === status)
      .map(({ circle_id }) => circle_id),
  );
  const found = circles.rows.filter(
    ({ id, name }) => mine.has(id) && matches(query.get('keyword'), name),
  );
  const page = pageOf(found, query, Number(query.get('limit')) || undefined);
  return { ...page, data: page.data.map(viewOfCircle(call)) };
};

const ownCircle = (call: Call) => {
  circleFor(call, call.params.id, 'isOwner');
  const circle = circles.byId(call.params.id);
  if (!circle) throw refusal(403, { message: 'A conference room is kept elsewhere' });
  return circle;
};

/** What a doctor has entered */
const textsOf = ({ body: { name, description } }: Call) => {
  if (!String(name ?? '').trim()) throw refusal(422, { message: 'Vui lòng nhập tên Circle.' });
  return { name: String(name), description: String(description ?? '') };
};

const createCircle = (call: Call) => {
  const { account, body } = call;
  const type = Number(body.type) === types.open ? types.open : types.closed;
  const circle = circles.add({
    ...textsOf(call),
    type,
    code: newCode(),
    created_by: account.id,
    meet_room_id: 0,
    createdAt: now(),
  });
  Object.assign(circle, roomsOf(circle.id, type));
  openCircleRooms(circle);
  circleMemberships.add({
    circle_id: circle.id,
    userId: account.id,
    role: roles.admin,
    status: statuses.joined,
  });
  openCircleChat(circle);
  return envelope(viewOfCircle(call)(circle));
};

const statistic = (call: Call) => {
  const { id } = circleFor(call, call.params.id, 'isMember');
  const members = membershipsIn(id);
  const joined = joinedMembers(id);
  const withRole = (role: number) => joined.filter((member) => member.role === role).length;
  const withStatus = (status: number) =>
    members.filter((member) => member.status === status).length;
  return {
    specialist_count: withRole(roles.specialist),
    patient_count: withRole(roles.patient),
    admin_count: withRole(roles.admin),
    member_count: joined.length,
    invited_count: withStatus(statuses.invited),
    pending_count: withStatus(statuses.asked),
  };
};

export const circleRequests: Requests = {
  ...memberRequests,
  'GET api/go/circle/doctor/list': circleList,
  'GET api/go/circle/doctor/:id': (call) => {
    const circle = circles.byId(call.params.id);
    // Whoever is invited or asks to join may look at it; others find it by its code.
    if (circle)
      return envelope(membershipOf(circle.id, call.account.id) ? viewOfCircle(call)(circle) : null);
    const room = rightsIn(call.params.id, call.account.id).isMember && placeOf(call.params.id);
    return envelope(room && 'chairIds' in room ? circleOfRoom(room) : null);
  },
  'GET api/go/circle/doctor/statistic/:id': statistic,
  'POST api/go/circle/doctor/create': createCircle,
  'POST api/doctor/circles/:id/update': (call) => {
    const circle = ownCircle(call);
    const texts = textsOf(call);
    renameCircleChat({ ...circle, ...texts }, call.account.id);
    return envelope(viewOfCircle(call)(Object.assign(circle, texts)));
  },
  'POST api/doctor/circles/:id/delete': (call) => {
    const circle = ownCircle(call);
    removeCircle(circle);
    return envelope({ id: circle.id });
  },
  'GET api/doctor/circles': (call) => {
    const code = call.query.get('code')?.toUpperCase();
    const found = circles.rows.filter((circle) => circle.code === code);
    for (const circle of found) noteFound(call.account, circle);
    return envelope(
      paginator(
        found.map((circle) => viewByCode(call, circle)),
        call.query,
      ),
    );
  },
  'POST api/go/circle/doctor/create/livestream/:id': (call) => {
    const circle = ownCircle(call);
    circle.live_room_id ??= roomsOf(circle.id, types.open).live_room_id;
    openCircleRooms(circle);
    return {};
  },
};
