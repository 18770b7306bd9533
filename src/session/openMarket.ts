import { backEnd } from '../api/backEnd';
import type { Id } from '../api/records/values';
import { request } from '../api/request';
import { setEcomSupplier } from '../store/actions';
import { store } from '../store/store';
import { queryClient } from '../utils/queryClient';
import { getToken } from './currentSession';
import { workspaceQuery } from './workspaceQuery';

/** The home has often asked for the workspace a moment ago. */
const JUST_READ = 10_000;

/** The supplier behind a workspace's shop, or null where the shop is switched off. */
const findSupplier = async (id: Id) => {
  const services = await request().getWSServices(id);
  if (services.code !== 200 || Number(services.data?.ecomMk) !== 1) return null;
  const workspace = await queryClient.fetchQuery({ ...workspaceQuery(id), staleTime: JUST_READ });
  if (!workspace) throw new Error('The workspace is not there');
  const supplier = await backEnd().getEcomSupplier(workspace.organization?.id ?? workspace.org_id);
  if (!supplier) throw new Error('The shop has no supplier');
  return supplier;
};

/**
 * Gives the app the shop of its current workspace, unless doctor or workspace change meanwhile.
 * When the shop can't be found, the app keeps the one it has.
 */
export const openMarket = async () => {
  const workspace = store.getState().WorkspaceReducer.wsID;
  const session = getToken();
  if (!workspace) return;
  // Sign-in and service start both call this at the same time; the cache makes it one request.
  const supplier = await queryClient.fetchQuery({
    queryKey: ['supplier', workspace],
    queryFn: () => findSupplier(workspace),
  });
  const isCurrent = getToken() === session && store.getState().WorkspaceReducer.wsID === workspace;
  if (isCurrent) store.dispatch(setEcomSupplier(supplier));
};
