import { queryOptions } from '@tanstack/react-query';
import type { Id } from '../api/records/values';
import type { Workspace } from '../api/records/workspaces';
import { request } from '../api/request';
import { setWorkspaceConfig } from '../store/actions';
import { store } from '../store/store';

/** Whether the workspace hangs on a hospital's own system; throws when its settings are no JSON. */
export const isHospitalWorkspace = ({ settings }: Pick<Workspace, 'settings'>) =>
  Boolean(JSON.parse(settings || 'null')?.ehc_config);

export const keepConfig = (workspace: Workspace) => {
  if (store.getState().WorkspaceReducer.wsID !== workspace.id) return;
  try {
    store.dispatch(setWorkspaceConfig(isHospitalWorkspace(workspace)));
  } catch {
    // Settings that can't be read change nothing.
  }
};

/** What the keys of all workspaces begin with. */
export const WORKSPACE = 'get-clinic-info';

/**
 * The record of a workspace, null when the server doesn't give it out any more. Whether the current
 * one hangs on a hospital's system is kept in the store, for the medical records.
 */
export const workspaceQuery = (id: Id | null) =>
  queryOptions({
    queryKey: [WORKSPACE, id],
    queryFn: async () => {
      const { code, data } = await request().getClinicInfor(Number(id));
      if (code !== 200 || !data) return null;
      keepConfig(data);
      return data;
    },
  });
