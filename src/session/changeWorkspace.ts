import { backEnd } from '../api/backEnd';
import type { Id } from '../api/records/values';
import type { Workspace } from '../api/records/workspaces';
import { translate } from '../i18n/i18n';
import { SendbirdAPI } from '../platform/hospitalChat/SendbirdAPI';
import { setEcomSupplier } from '../store/actions';
import { store } from '../store/store';
import { alert } from '../utils/alert';
import { Constant } from '../utils/Constant';
import { openMarket } from './openMarket';
import { ownChoices } from './ownChoices';
import { hospitalChatUser } from './services/hospitalChat';
import { setWorkspace } from './signIn';

export const currentWorkspace = () => store.getState().WorkspaceReducer.wsID;

/**
 * Changes everything about the workspace at once, so that no screen mixes two of them. The old
 * workspace's shop closes at once: nobody must order for the wrong hospital while the new shop is
 * being looked up.
 */
export const enterWorkspace = (workspace?: Workspace) => {
  if (currentWorkspace() !== workspace?.id) store.dispatch(setEcomSupplier(null));
  setWorkspace(workspace);
  // Before the doctor chooses among its own ones
  void ownChoices.forget(Constant.CHOSEN_CONSULTING_ROOMS);
};

/**
 * Everything else that depends on the workspace. Skipped if the doctor has already switched again.
 */
export const followWorkspace = async ({ id }: Workspace) => {
  if (currentWorkspace() !== id) return;
  await SendbirdAPI.updateMetadata(hospitalChatUser(), id);
  await openMarket();
};

/** For whoever was taken out of his workspace: goes on in his first one, and says so. */
export const leaveWorkspace = async (lost: Id) => {
  const { data: own } = await backEnd().getClinics({ limit: 100 });
  if (currentWorkspace() !== lost || own.some(({ id }) => id === lost)) return;
  const [next] = own;
  enterWorkspace(next);
  const text = next && translate('WorkspaceListingScreen.movedOn', { name: next.name });
  alert(translate('WorkspaceListingScreen.lost'), text);
  if (next) await followWorkspace(next);
};
