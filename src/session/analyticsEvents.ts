import { store } from '../store/store';

const commonProperties = (screen: string) => {
  const { authStackReducer, WorkspaceReducer } = store.getState();
  const session = authStackReducer.auth_stack;
  return {
    Screen: screen,
    'doctor id': session?.doctorID ?? 'no id',
    'doctor name': session?.name ?? ' no name',
    timestamp: new Date().toString(),
    'workspace id': WorkspaceReducer.wsID || 'no ws id',
  };
};

export const AddEventAmplitude = (name: string, screen: string) => {
  const memberships = store.getState().DoctorInfoReducer.doctorInfo.org_member ?? [];
  $amp.logEvent(name, {
    ...commonProperties(screen),
    'org id': memberships.map(({ org_id }) => org_id),
  });
};

/** The one event that goes out without the organisations. */
export const logChatOpened = () =>
  $amp.logEvent('Open chat screen', commonProperties('Chat Screen'));
