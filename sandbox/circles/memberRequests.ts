import { accountByEmail } from '../doctors/accounts.ts';
import { enclosed } from '../enclosed.ts';
import { hasFound } from '../foundByCode.ts';
import { type NoticeName, tellDeedOf } from '../notices/notices.ts';
import { patientsOfDoctor } from '../patients/persons.ts';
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
  type CircleMembership,
  circleMemberships,
  circles,
  joinedMembers,
  letIn,
  membershipOf,
  membershipsIn,
  roles,
  statuses,
  takeOut,
} from './circles.ts';
import { circleFor, rightsIn } from './rights.ts';
import { userInfoOf, viewOfMember } from './views.ts';

/** The app shows this text as it is. */
const denied = (message: string) => refusal(500, { message });
const gone = () => denied('Thành viên này không còn trong danh sách.');

/** With who has done it first: the circle's name may read like a word of the platform. */
const tell = (
  { account }: Call,
  { circle_id, userId }: CircleMembership,
  name: NoticeName,
  words: string,
) => {
  const circle = circles.byId(circle_id);
  if (!circle || !userId) return;
  tellDeedOf(account, userId, name, { circle_id, deed: `${words} “${enclosed(circle.name)}”` });
};

const tellOwner = (call: Call, member: CircleMembership, name: NoticeName, words: string) => {
  const userId = circles.byId(member.circle_id)?.created_by;
  tell(call, { ...member, userId }, name, words);
};

/** Members may see who is in. Only those who decide about requests may see who waits. */
const memberList = ({ account, query }: Call) => {
  const circleId = Number(query.get('circle_id'));
  const status = query.has('status') ? Number(query.get('status')) : statuses.joined;
  const rights = rightsIn(circleId, account.id);
  if (!rights[status === statuses.joined ? 'isMember' : 'admits'])
    return { error: 'Not a member of this circle' };
  const asked = query.get('role')?.split(',').map(Number);
  const found = membershipsIn(circleId)
    .filter((member) => member.status === status && (asked?.includes(member.role) ?? true))
    .map(viewOfMember)
    .filter(({ user_info }) => matches(query.get('keyword'), user_info?.name, user_info?.email));
  return pageOf(found, query);
};

const olderMemberList = (call: Call) => {
  const { id } = circleFor(call, call.params.id, 'isMember');
  const found = joinedMembers(id)
    .map(viewOfMember)
    .filter(({ user }) => matches(call.query.get('keyword'), user?.name));
  return envelope(paginator(found, call.query));
};

/** The same for one of them: anybody can count up to those whom the list leaves out. */
const membershipFor = ({ account, params }: Call) => {
  const member = membershipOf(Number(params.id), Number(params.userId));
  const right = member?.status === statuses.joined ? 'isMember' : 'admits';
  const isShown = member?.userId === account.id || rightsIn(params.id, account.id)[right];
  return envelope(member && isShown ? viewOfMember(member) : null);
};

const acceptInvitation = (call: Call) => {
  const member = membershipOf(Number(call.params.id), call.account.id);
  if (member?.status !== statuses.invited) return {};
  letIn(member, call.account.id);
  tellOwner(call, member, 'DoctorAcceptJoinToCircleNotify', 'đã tham gia');
  return viewOfMember(member);
};

const admit = (call: Call) => {
  const { account, params } = call;
  const member = circleMemberships.byId(params.id);
  if (member?.status !== statuses.asked) throw gone();
  if (!rightsIn(member.circle_id, account.id).admits)
    throw denied('Bạn không có quyền duyệt thành viên.');
  letIn(member, account.id);
  tell(call, member, 'CircleAcceptJoinToCircleNotify', 'đã nhận bạn vào');
  return viewOfMember(member);
};

/**
 * In an open circle any doctor may. Nobody would know who has put out a rival, or keeps him from coming
 * back.
 */
const tellOfRemoval = (call: Call, member: CircleMembership) => {
  const { name } = userInfoOf(member.userId ?? 0) ?? member;
  const [verb, where] =
    member.status === statuses.joined ? ['đã đưa', 'ra khỏi'] : ['không nhận', 'vào'];
  tell(call, member, 'RequestDoctorRejectNotify', `${verb} bạn ${where}`);
  if (circles.byId(member.circle_id)?.created_by !== call.account.id)
    tellOwner(call, member, 'RequestDoctorRejectNotify', `${verb} ${name} ${where}`);
};

const endMembership = (call: Call) => {
  const { account, params } = call;
  const member = circleMemberships.byId(params.id);
  if (!member) throw gone();
  const { circle_id, userId } = member;
  const { admits } = rightsIn(circle_id, account.id);
  const isOwn = userId === account.id;
  if (userId === circles.byId(circle_id)?.created_by)
    throw denied('Người tạo Circle không thể rời khỏi Circle.');
  if (!isOwn && !admits) throw denied('Bạn không có quyền xóa thành viên này.');
  takeOut(member, account.id);
  if (!isOwn && member.status !== statuses.invited) tellOfRemoval(call, member);
  return {};
};

const askToJoin = (call: Call) => {
  const circle = circles.get(call.params.id);
  const known = membershipOf(circle.id, call.account.id);
  if (!known && !hasFound(call.account, circle))
    throw refusal(403, { message: 'Vui lòng tìm Circle bằng mã.' });
  const { id, circle_id, status } =
    known ??
    circleMemberships.add({
      circle_id: circle.id,
      userId: call.account.id,
      role: roles.specialist,
      status: statuses.asked,
    });
  if (!known) {
    const asked = { id, circle_id, status, role: roles.specialist };
    tellOwner(call, asked, 'DoctorRequestJoinToCircleNotify', 'muốn tham gia');
  }
  return envelope({ id, circle_id, status });
};

const inviteDoctor = (call: Call, circleId: number, email: string) => {
  const userId = accountByEmail(email)?.id;
  const known = membershipsIn(circleId).find((member) =>
    userId ? member.userId === userId : member.email === email,
  );
  if (known) return known;
  const invited = circleMemberships.add({
    circle_id: circleId,
    role: roles.specialist,
    status: statuses.invited,
    ...(userId ? { userId } : { email }),
  });
  tell(call, invited, 'InviteDoctorToCircleNotify', 'mời bạn tham gia');
  return invited;
};

const inviteDoctors = (call: Call) => {
  const { id } = circleFor(call, call.params.id, 'isOwner');
  const emails: string[] = call.body.members.map(({ email }: { email: string }) => email);
  return envelope(emails.map((email) => viewOfMember(inviteDoctor(call, id, email))));
};

/** The doctor's patients with the patients' app who have nothing to do with the circle yet. */
const patientsOutside = ({ account }: Call, circleId: number) => {
  const inside = new Set(membershipsIn(circleId).map(({ userId }) => userId));
  return patientsOfDoctor(account.doctorId).flatMap(({ id, user_id, name, avatar }) =>
    user_id && !inside.has(user_id) ? [{ id, user: { id: user_id, name, avatar } }] : [],
  );
};

const invitablePatients = (call: Call) => {
  const circleId = Number(call.query.get('circle_id'));
  if (!rightsIn(circleId, call.account.id).admits) return { error: 'Not yours to invite to' };
  const found = patientsOutside(call, circleId).filter(({ user }) =>
    matches(call.query.get('keyword'), user.name),
  );
  return pageOf(found, call.query);
};

const invitePatients = (call: Call) => {
  const { id: circle_id } = circleFor(call, call.body.circle_id, 'admits');
  for (const { user } of patientsOutside(call, circle_id))
    if (call.body.user_ids.includes(user.id))
      circleMemberships.add({
        circle_id,
        userId: user.id,
        role: roles.patient,
        status: statuses.invited,
      });
  return {};
};

export const memberRequests: Requests = {
  'GET api/go/circle/doctor/listmember': memberList,
  'GET api/doctor/circles/:id/members': olderMemberList,
  'POST api/doctor/circles/:id/member/:userId': membershipFor,
  'POST api/go/circle/doctor/acceptJoin/:id': acceptInvitation,
  'POST api/go/circle/doctor/accept/:id': admit,
  'DELETE api/go/circle/doctor/reject/:id': endMembership,
  'POST api/doctor/circles/:id/join': askToJoin,
  'POST api/doctor/circles/:id/members': inviteDoctors,
  'GET api/go/core/doctor/listPersonNotInCircle': invitablePatients,
  'POST api/go/circle/doctor/invitepatient': invitePatients,
  'POST api/doctor/show-user-by-email': ({ body }) => {
    const account = accountByEmail(String(body.email ?? ''));
    if (!account) return envelope(null);
    const { id, name, email, avatar } = account;
    return envelope({ id, name, email, avatar });
  },
};
