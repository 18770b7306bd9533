import type {
  PartnerUser,
  WorkspaceMember,
  WorkspaceMemberEntry,
  WorkspaceServices,
} from '../../src/api/records/workspaces.ts';
import { addControl } from '../controls.ts';
import { type Account, accountOfDoctor, type Doctor, doctorById } from '../doctors/accounts.ts';
import { knownAccount } from '../doctors/knownAccount.ts';
import { addNotice } from '../notices/notices.ts';
import {
  addressOf,
  type Call,
  envelope,
  matches,
  mistake,
  paginator,
  type Requests,
  refusal,
} from '../router.ts';
import { partnerRoles } from './samples.ts';
import {
  addMember,
  allWorkspaces,
  hasMember,
  type Membership,
  membersOf,
  ownClinic,
  removeMember,
  type WorkspaceRecord,
  workspaceById,
  workspacesOf,
} from './workspaces.ts';

/** How long a workspace's manager takes to accept a doctor. */
const ACCEPT_AFTER = 3000;

const viewOf = ({ code: _, services: __, ...workspace }: WorkspaceRecord) => workspace;

/** Its settings may tell how its hospital is connected. */
const own = (call: Call) => {
  const workspace = workspaceById(ownClinic(call, call.params.id));
  if (!workspace) throw refusal(404, { message: 'Unknown workspace' });
  return workspace;
};

const askToJoin = ({ account, body }: Call) => {
  const code = String(body.code).toUpperCase();
  const workspace = allWorkspaces.find((candidate) => candidate.code === code);
  if (!workspace || hasMember(workspace.id, account.doctorId))
    throw mistake('code', 'Mã Workspace không đúng.');
  setTimeout(() => accept(workspace, account), ACCEPT_AFTER).unref();
  return envelope({ clinic_id: workspace.id, status: 'pending' });
};

const accept = (workspace: WorkspaceRecord, account: Account) => {
  if (hasMember(workspace.id, account.doctorId)) return;
  addMember(workspace.id, account.doctorId);
  addNotice(account.id, 'WorkspaceAcceptJoinToWorkspaceNotify', {
    title: 'Yêu cầu được chấp nhận',
    body: `Bạn đã là thành viên của ${workspace.name}.`,
  });
};

addControl({
  name: 'leave-workspace',
  title: 'A workspace takes a doctor out',
  fields: { email: 'doctor@zeva.test', workspace: '301' },
  run: ({ email, workspace }) => removeMember(Number(workspace), knownAccount(email).doctorId),
});

/** What the doctor may use, in whichever of his workspaces. */
const servicesOf = (doctorId: number): WorkspaceServices =>
  Object.assign(
    {},
    ...workspacesOf(doctorId)
      .map(({ services }) => services)
      .reverse(),
  );

/**
 * The doctors of the workspace in the path whose name fits the search, with their membership. Only
 * their colleagues learn who they are.
 */
const found = (call: Call, field: 'search' | 'keyword') =>
  membersOf(ownClinic(call, call.params.id)).flatMap((membership) => {
    const doctor = doctorById(membership.doctorId);
    return doctor && matches(call.query.get(field), doctor.name) ? [{ membership, doctor }] : [];
  });

const memberOf =
  ({ request }: Call) =>
  ({ membership, doctor }: { membership: Membership; doctor: Doctor }): WorkspaceMember => {
    const { id, name, work } = doctor;
    const account = accountOfDoctor(id);
    const avatar =
      doctor.avatar && doctor.avatarHasAddress
        ? addressOf(request, `storage/${doctor.avatar}`)
        : doctor.avatar;
    return {
      id: membership.id,
      doctor_id: id,
      created_at: membership.created_at,
      doctor: {
        id,
        name,
        work,
        user_id: account?.id,
        clinic_id: membership.workspaceId,
        user: account && { id: account.id, name, email: account.email, avatar },
      },
    };
  };

export const workspaceRequests: Requests = {
  'GET api/doctor/clinics': ({ account, query }) =>
    envelope(paginator(workspacesOf(account.doctorId).map(viewOf), query)),
  'GET api/doctor/v2/clinics': ({ account, query }) => {
    const rows = workspacesOf(account.doctorId)
      .filter(({ name }) => matches(query.get('keyword'), name))
      .map(viewOf);
    return envelope(paginator(rows, query));
  },
  'GET api/doctor/clinics/:id': (call) => {
    const workspace = own(call);
    return envelope({ ...viewOf(workspace), organization: { id: workspace.org_id } });
  },
  'POST api/auth/invites': askToJoin,
  'GET api/go/core/org/ws-services': ({ account }) => envelope(servicesOf(account.doctorId)),
  'GET api/go/core/org/ws-services/:id': (call) => envelope(own(call).services),
  'GET api/go/partner_user': ({ account }) => {
    const partner_role_id = partnerRoles.get(account.doctorId);
    return envelope(partner_role_id ? [{ partner_role_id } satisfies PartnerUser] : []);
  },

  /** The newest members first, as the request asks. */
  'GET api/doctor/clinics/:id/doctors': (call) =>
    envelope(paginator(found(call, 'search').reverse().map(memberOf(call)), call.query)),
  'GET api/doctor/clinics/:id/v2/doctors': (call) =>
    envelope(paginator(found(call, 'search').map(memberOf(call)), call.query)),
  'GET api/go/core/org/workspace/member/:id': (call) => {
    const workspace_name = workspaceById(call.params.id ?? '')?.name ?? '';
    const rows = found(call, 'keyword').map(({ doctor }): WorkspaceMemberEntry => {
      const { id, name, avatar, chuc_vu, majors } = doctor;
      return { id, UserData: { name, avatar }, chuc_vu, majors, workspace_name };
    });
    const { data, current_page, last_page } = paginator(rows, call.query);
    return { data, meta: { current_page, last_page } };
  },
};
