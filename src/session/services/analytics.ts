import { store } from '../../store/store';
import type { Service } from '../Service';

const workspace = () => store.getState().WorkspaceReducer.wsID;

/** The events of the app are counted under the doctor and his workspace. */
export const analytics: Service = {
  name: 'analytics',
  isLocal: true,
  follows: ({ WorkspaceReducer }) => [WorkspaceReducer.wsID],
  start({ userID, doctorID, name }) {
    $amp.setUserId(userID);
    $amp.setUserProperties({
      'Doctor ID': doctorID,
      'Doctor Name': name,
      'Workspace ID': workspace() ?? '',
    });
  },
};
