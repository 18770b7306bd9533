import { tabWorkspace } from '../../platform/tabs/tabWorkspace';
import { store } from '../../store/store';
import type { Service } from '../Service';

/** The browser tab finds its workspace again, whatever is chosen in other tabs. */
export const ownWorkspace: Service = {
  name: 'own workspace',
  isLocal: true,
  follows: ({ WorkspaceReducer }) => [WorkspaceReducer],
  start({ userID }) {
    const { WorkspaceReducer } = store.getState();
    if (WorkspaceReducer.wsID) tabWorkspace.keep(userID, WorkspaceReducer);
  },
};
