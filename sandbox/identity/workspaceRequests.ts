/*
 * Answers requests about the signed-in doctor's workspaces, their services, the organisation's
 * supplier and the partner role. Joining takes two steps: the request is answered as pending, and
 * a timer later adds the member and sends the notice.
 */
import type { PartnerUser, WorkspaceServices } from '../../src/api/records/identity.ts';
import type { EcomSupplier } from '../../src/api/records/market.ts';
import { type Call, envelope, matches, paginator, type Requests, refusal } from '../router.ts';
import { type Account, demoAccount } from './data.ts';
import { addNotice } from './notices.ts';
import {
  addMember,
  type WorkspaceRecord,
  workspaceById,
  workspaces,
  workspacesOf,
} from './workspaces.ts';

/** How long a workspace's manager takes to accept a doctor. */
const ACCEPT_AFTER = 3000;

/**
 * Leaves out the join code, and the services, which have requests of their own.
 */
const viewOf = ({ code: _, services: __, ...workspace }: WorkspaceRecord) => workspace;

const known = ({ params }: Call) => {
  const workspace = workspaceById(params.id ?? '');
  if (!workspace) throw refusal(404, { message: 'Unknown workspace' });
  return workspace;
};

const askToJoin = ({ account, body }: Call) => {
  // Codes are compared in capitals, so one typed in small letters fits too; stored codes must be
  // in capitals.
  const code = String(body.code).toUpperCase();
  const workspace = workspaces.find((candidate) => candidate.code === code);
  // A doctor who is already a member gets the same error as for a wrong code.
  if (!workspace || workspacesOf(account.doctorId).includes(workspace))
    throw refusal(422, { errors: { code: ['Mã Workspace không đúng.'] } });
  // `unref` keeps a waiting acceptance from holding the process open.
  setTimeout(() => accept(workspace, account), ACCEPT_AFTER).unref();
  return envelope({ clinic_id: workspace.id, status: 'pending' });
};

const accept = (workspace: WorkspaceRecord, account: Account) => {
  // Checked again because two requests within the delay both pass the first check; the second
  // timer must neither add nor notify twice.
  if (workspacesOf(account.doctorId).includes(workspace)) return;
  addMember(workspace.id, account.doctorId);
  addNotice(account.id, 'WorkspaceAcceptJoinToWorkspaceNotify', {
    title: 'Yêu cầu được chấp nhận',
    body: `Bạn đã là thành viên của ${workspace.name}.`,
  });
};

/** What the doctor may use, in whichever of his workspaces. */
const servicesOf = (doctorId: number): WorkspaceServices =>
  Object.assign(
    {},
    ...workspacesOf(doctorId)
      .map(({ services }) => services)
      .reverse(),
  );

/** Each organisation with a market has one supplier. */
export const suppliers: EcomSupplier[] = [
  { id: 71, org_id: 201, scope: 'organization', scope_id: 201 },
];

/**
 * `demoAccount` throws if the account is missing, so the accounts must exist before this module
 * loads.
 */
const partnerRoles = new Map([[demoAccount('doctor').id, 12]]);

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
    const workspace = known(call);
    return envelope({ ...viewOf(workspace), organization: { id: workspace.org_id } });
  },
  'POST api/auth/invites': askToJoin,
  'GET api/go/core/org/ws-services': ({ account }) => envelope(servicesOf(account.doctorId)),
  'GET api/go/core/org/ws-services/:id': (call) => envelope(known(call).services),
  'GET api/go/ecom/supplier/:orgId': ({ params }) => {
    const supplier = suppliers.find(({ org_id }) => org_id === Number(params.orgId));
    if (!supplier) throw refusal(404, { message: 'No market here' });
    return supplier;
  },
  'GET api/go/partner_user': ({ account }) => {
    const partner_role_id = partnerRoles.get(account.id);
    return envelope(partner_role_id ? [{ partner_role_id } satisfies PartnerUser] : []);
  },
};
