import type { Circle, CircleMember } from '../../src/api/records/circles.ts';
import { accounts } from '../identity/data.ts';
import { patientAccounts } from '../identity/patientAccounts.ts';
import {
  addressOf,
  type Call,
  envelope,
  matches,
  pageOf,
  paginator,
  type Requests,
  refusal,
} from '../router.ts';
import { type CircleMembership, type CircleRecord, circleMemberships, circles } from './circles.ts';

const statuses = new Map([
  ['waiting', 0],
  ['pending', 1],
  ['accepted', 2],
]);

const joinedMembers = (circleId: number) =>
  circleMemberships.filter(({ circle_id, status }) => circle_id === circleId && status === 2);

const circleOf =
  ({ request }: Call) =>
  ({ logo, ...circle }: CircleRecord): Circle => ({
    ...circle,
    logo: logo && addressOf(request, `storage/${logo}`),
    member_count: joinedMembers(circle.id).length,
  });

const memberOf = ({ userId, ...membership }: CircleMembership): CircleMember => {
  const account = accounts.find(({ id }) => id === userId);
  const patient = patientAccounts.find(({ id }) => id === userId);
  const { name = '', avatar } = account ?? patient ?? {};
  const user = { name, email: account?.email, avatar };
  const member = { ...membership, user_id: userId, ...user };
  if (!account) return { ...member, user_info: { id: userId, ...user }, user };

  const { id, majors, chuc_vu, work } = account.doctor;
  const job = { chuc_vu: chuc_vu ?? undefined, work: work ?? undefined };
  return {
    ...member,
    doctor: { id, ...job },
    user_info: { id: userId, ...user, doctor_infor: { id, ...job } },
    user: { ...user, doctor: { id, name, majors: majors ?? undefined, ...job, user } },
  };
};

export const exploreRequests: Requests = {
  'GET api/go/circle/doctor/list': (call) => {
    const { account, query } = call;
    const status = statuses.get(query.get('status') ?? 'accepted');
    const mine = circleMemberships.filter(
      (member) => member.userId === account.id && member.status === status,
    );
    const found = circles.filter(
      ({ id, name }) =>
        mine.some(({ circle_id }) => circle_id === id) && matches(query.get('keyword'), name),
    );
    return pageOf(found.map(circleOf(call)), query);
  },
  'GET api/doctor/circles/:id/members': ({ account, params, query }) => {
    const members = joinedMembers(Number(params.id));
    if (!members.some(({ userId }) => userId === account.id))
      throw refusal(403, { message: 'Not a member of this circle' });
    const found = members
      .map(memberOf)
      .filter(({ user }) => matches(query.get('keyword'), user?.name));
    return envelope(paginator(found, query));
  },
};
