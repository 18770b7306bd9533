import type { Circle, CircleMember } from '../../src/api/records/circles.ts';
import { accounts } from '../doctors/accounts.ts';
import { conversationOfCircle } from '../olderChat/conversations.ts';
import { patientAccounts } from '../patients/persons.ts';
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
import {
  type CircleMembership,
  type CircleRecord,
  circleMemberships,
  circles,
  joinedMembers,
  statuses,
} from './circles.ts';
import './samples.ts';

/** As the requests name them */
const listed = new Map<string, number>([
  ['waiting', statuses.asked],
  ['pending', statuses.invited],
  ['accepted', statuses.joined],
]);

const circleOf =
  ({ request }: Call) =>
  ({ logo, ...circle }: CircleRecord): Circle => {
    const { sid, name } = conversationOfCircle(circle.id) ?? {};
    return {
      ...circle,
      logo: logo && addressOf(request, `storage/${logo}`),
      member_count: joinedMembers(circle.id).length,
      ...(sid && name && { twilio_conversation: { twilio_conv_id: sid, name } }),
    };
  };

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

export const circleRequests: Requests = {
  'GET api/go/circle/doctor/list': (call) => {
    const { account, query } = call;
    const status = listed.get(query.get('status') ?? 'accepted');
    const mine = circleMemberships.rows.filter(
      (member) => member.userId === account.id && member.status === status,
    );
    const found = circles.rows.filter(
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
