import type { Id, StoredPath } from '../../api/records/values';
import type { OrganisationMember, WorkspaceMemberEntry } from '../../api/records/workspaces';

/** What a member's card shows, wherever the member comes from. */
export type ListedMember = {
  doctor?: {
    id: Id;
    name?: string;
    majors?: string | null;
    /** Job title */
    chuc_vu?: string | null;
    work?: string | null;
    user?: { avatar?: StoredPath | null };
  };
};

/** An organisation's members are shown with their speciality in place of the job title. */
export const memberOfOrganisation = ({
  doctor_id,
  name,
  majors,
  organization_name,
  avatar,
}: OrganisationMember) => ({
  doctor: { id: doctor_id, name, chuc_vu: majors, work: organization_name, user: { avatar } },
});

export const memberOfWorkspace = ({
  id,
  UserData: account,
  majors,
  chuc_vu,
  workspace_name,
}: WorkspaceMemberEntry) => ({
  doctor: { id, name: account?.name, majors, chuc_vu, work: workspace_name, user: account },
});
