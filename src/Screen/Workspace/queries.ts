import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useEffect, useMemo } from 'react';
import { backEnd } from '../../api/backEnd';
import { NEWEST_FIRST, usePages } from '../../api/pages';
import { isForbidden } from '../../api/reasonOf';
import type { GivenId, Id } from '../../api/records/values';
import type { Workspace } from '../../api/records/workspaces';
import { unlessGone } from '../../api/unlessGone';
import { READ_ONCE, useScreenQuery } from '../../api/useScreenQuery';
import { translate } from '../../i18n/i18n';
import { attempt } from '../../session/attempt';
import { enterWorkspace, followWorkspace, leaveWorkspace } from '../../session/changeWorkspace';
import { useSession } from '../../session/useSession';
import { useWorkspaceId } from '../../session/useWorkspaceId';
import { isHospitalWorkspace, workspaceQuery } from '../../session/workspaceQuery';
import { showAlert } from '../../utils/showAlert';
import { tell } from '../../utils/tell';
import { withoutGone } from './records';

/** The workspace that the doctor works in. If it no longer lets him in, he goes on in another. */
export const useCurrentWorkspace = (options?: { refetchOnMount?: boolean }) => {
  const wsID = useWorkspaceId();
  const enabled = !!wsID;
  const query = useScreenQuery({ ...options, ...READ_ONCE, ...workspaceQuery(wsID), enabled });
  const { error } = query;
  useEffect(() => {
    if (wsID && isForbidden(error)) void attempt('Lost workspace', () => leaveWorkspace(wsID));
  }, [wsID, error]);
  return query;
};

/** The workspaces of the doctor */
export const useWorkspaces = (enabled?: boolean) =>
  usePages({
    queryKey: ['workspaces'],
    load: (page) => backEnd().getClinics({ limit: 100, ...(page > 1 && { page }) }),
    enabled,
  });

/** Switches the workspace at once. The follow-up work of several quick switches runs in order. */
export const useSwitchWorkspace = () => {
  const cache = useQueryClient();
  return useMutation({
    scope: { id: 'workspace' },
    onMutate: (workspace: Workspace) => {
      // Fails where its settings can't be read: the doctor stays where he is.
      isHospitalWorkspace(workspace);
      enterWorkspace(workspace);
      // Shows the new workspace at once. The old `updatedAt` makes it stale, so that it is reloaded
      // too.
      const { queryKey } = workspaceQuery(workspace.id);
      cache.setQueryData(queryKey, workspace, { updatedAt: 1 });
    },
    mutationFn: followWorkspace,
    // Here and not in the list, which the doctor often leaves before the answer comes.
    onError: () => showAlert('WorkspaceListingScreen.switchFailed'),
  });
};

/** Asks to become a member, and says so even when the doctor has left the screen meanwhile. */
export const joinWorkspace = async (code: string) => {
  if (!(await backEnd().sendInvitationWs({ type: 'clinic', code })))
    throw new Error('Not accepted');
  tell(translate('WorkspaceAttendScreen.requestToJoin'), { at: 'bottom' });
};

/** The doctors of the current workspace, without the one who is signed in. */
export const useColleagues = (search: string) => {
  const wsID = useWorkspaceId();
  const doctorID = useSession()?.doctorID;
  const pages = usePages({
    queryKey: ['get_doctors_data', wsID, search],
    load: async (page) =>
      withoutGone(
        await backEnd().getDoctorsV2(Number(wsID), { page, limit: 15, ...(search && { search }) }),
      ),
    enabled: !!wsID,
  });
  const rows = useMemo(
    () => pages.rows?.filter(({ doctor }) => doctor.id !== doctorID),
    [pages.rows, doctorID],
  );
  return { ...pages, rows };
};

/** The doctors of one of his workspaces, the newest first */
export const useWorkspaceMembers = (workspace: Id | undefined, search: string) =>
  usePages({
    queryKey: ['workspace-members', workspace, search],
    load: async (page) =>
      withoutGone(
        await backEnd().getClinicDoctor(Number(workspace), {
          limit: 50,
          page,
          ...NEWEST_FIRST,
          ...(search && { search }),
        }),
      ),
    enabled: !!workspace,
  });

export const useDoctorProfile = (doctor: GivenId | undefined) =>
  useScreenQuery({
    queryKey: ['WorkspaceMemberDetail', doctor],
    queryFn: () =>
      backEnd()
        .getDoctorInfo(doctor ?? '')
        .catch(unlessGone),
    enabled: !!doctor,
  });
