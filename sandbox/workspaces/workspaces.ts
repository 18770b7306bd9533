import type { Workspace, WorkspaceServices } from '../../src/api/records/workspaces.ts';
import { at, now } from '../clock.ts';
import { accountOfDoctor } from '../doctors/accounts.ts';
import { type Call, refusal } from '../router.ts';
import { members, workspaces } from './samples.ts';

export type WorkspaceRecord = Omit<Workspace, 'organization'> & {
  /** What a doctor types to join. */
  code: string;
  services: WorkspaceServices;
};

export type Membership = { id: number; workspaceId: number; doctorId: number; created_at: string };

export const allWorkspaces: WorkspaceRecord[] = Object.values(workspaces);

/** Rows are in the order of joining. */
const memberships: Membership[] = [];

const membershipId = (workspaceId: number, doctorId: number) => workspaceId * 1000 + doctorId;

export const addMember = (workspaceId: number, doctorId: number, since = now()) => {
  const id = membershipId(workspaceId, doctorId);
  memberships.push({ id, workspaceId, doctorId, created_at: since.toISOString() });
};

for (const [workspace, doctors] of members)
  for (const { id } of doctors) addMember(workspace.id, id, at(id * 5 - 3600));

export const workspaceById = (id: number | string) =>
  allWorkspaces.find((workspace) => workspace.id === Number(id));

export const membersOf = (workspaceId: number) =>
  memberships.filter((member) => member.workspaceId === workspaceId);

export const hasMember = (workspaceId: number, doctorId: number) =>
  membersOf(workspaceId).some((member) => member.doctorId === doctorId);

/** Whoever can see to something there, in the order of joining: a locked account can't. */
export const accountsIn = (workspaceId: number) =>
  membersOf(workspaceId).flatMap(({ doctorId }) => {
    const account = accountOfDoctor(doctorId);
    return account && !account.isLocked ? account : [];
  });

export const workspacesOf = (doctorId: number) =>
  allWorkspaces.filter(({ id }) => hasMember(id, doctorId));

export const areColleagues = (doctorId: number, other: number) =>
  workspacesOf(doctorId).some(({ id }) => hasMember(id, other));

const followers = new Set<(workspaceId: number, doctorId: number) => void>();

/** What a doctor was given in a workspace ends with his place there. */
export const onLeaving = (follow: (workspaceId: number, doctorId: number) => void) =>
  followers.add(follow);

export const removeMember = (workspaceId: number, doctorId: number) => {
  const place = memberships.findIndex(
    (member) => member.workspaceId === workspaceId && member.doctorId === doctorId,
  );
  if (place < 0) return;
  memberships.splice(place, 1);
  for (const follow of followers) follow(workspaceId, doctorId);
};

/** The number of a workspace, for its members only. */
export const ownClinic = ({ account }: Call, id?: string | number | null) => {
  const clinicId = Number(id);
  if (!hasMember(clinicId, account.doctorId))
    throw refusal(403, { message: 'Bạn không còn thuộc cơ sở y tế này.' });
  return clinicId;
};
