import type { Id } from '../api/records/values';
import { bodyOf, dataOf, Refused, request } from '../api/request';
import { setEcomSupplier } from '../store/actions';
import { store } from '../store/store';
import { getToken } from './currentSession';

/** The supplier behind a workspace's shop, or null where the shop is switched off. */
const findSupplier = async (workspace: Id) => {
  const services = await request().getWSServices(workspace);
  if (services.code !== 200 || Number(services.data?.ecomMk) !== 1) return null;
  const { organization, org_id } = dataOf(await request().getClinicInfor(workspace));
  const reply = await request().getEcomSupplier(organization?.id ?? org_id);
  if (!bodyOf(reply)) throw new Refused(reply);
  return reply.data;
};

/**
 * Gives the app the shop of its current workspace, unless doctor or workspace change meanwhile.
 * When the shop can't be found, the app keeps the one it has.
 */
export const openMarket = async () => {
  const workspace = store.getState().WorkspaceReducer.wsID;
  const session = getToken();
  if (!workspace) return;
  const supplier = await findSupplier(workspace);
  const isCurrent = getToken() === session && store.getState().WorkspaceReducer.wsID === workspace;
  if (isCurrent) store.dispatch(setEcomSupplier(supplier));
};
