/*
 * Sends events to the analytics with the doctor, the screen and the time; the other functions add
 * the workspace and the organisations through `more`.
 */
import { store } from '../store/store';
import { currentSession } from './currentSession';

/** Tells the analytics what the doctor did, and where. */
export const logDoctorEvent = (name: string, screen: string, more?: object) => {
  // Without a session the event still goes out, with placeholder texts for the doctor.
  const session = currentSession();
  $amp.logEvent(name, {
    Screen: screen,
    'doctor id': session?.doctorID ?? 'no id',
    'doctor name': session?.name ?? ' no name',
    timestamp: new Date().toString(),
    ...more,
  });
};

/**
 * A function, so that each event names the workspace of its own moment.
 */
const workspace = () => ({ 'workspace id': store.getState().WorkspaceReducer.wsID || 'no ws id' });

export const AddEventAmplitude = (name: string, screen: string) => {
  const memberships = store.getState().DoctorInfoReducer.doctorInfo.org_member ?? [];
  const organisations = { 'org id': memberships.map(({ org_id }) => org_id) };
  logDoctorEvent(name, screen, { ...workspace(), ...organisations });
};

/** The one event that goes out without the organisations. */
export const logChatOpened = () => logDoctorEvent('Open chat screen', 'Chat Screen', workspace());
