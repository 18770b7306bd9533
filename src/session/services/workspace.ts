import type { Session } from '../../store/records';
import { store } from '../../store/store';
import { openMarket } from '../openMarket';
import type { Service } from '../Service';
import { chooseWorkspace } from '../signIn';

/** Goes on with the doctor's first workspace, if he has none chosen, and with its shop. */
export const findWorkspace = async (session: Session) => {
  if (!store.getState().WorkspaceReducer.wsID) await chooseWorkspace(session);
  if (!store.getState().authStackReducer.ecom_supplier) await openMarket();
};

/** The sign-in finds both, unless the line breaks or the app is closed meanwhile. */
export const workspace: Service = { name: 'workspace', start: findWorkspace };
