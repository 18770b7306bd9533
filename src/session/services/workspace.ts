import { store } from '../../store/store';
import { openMarket } from '../openMarket';
import type { Service } from '../Service';
import { chooseWorkspace } from '../signIn';

/** The sign-in finds workspace and shop, unless the line breaks or the app is closed meanwhile. */
export const workspace: Service = {
  name: 'workspace',
  async start(session) {
    if (!store.getState().WorkspaceReducer.wsID) await chooseWorkspace(session);
    if (!store.getState().authStackReducer.ecom_supplier) await openMarket();
  },
};
