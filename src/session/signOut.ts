import AsyncStorage from '@react-native-async-storage/async-storage';
import {
  clearDoctorInfoReducer,
  SetWorkspaceAction,
  setAuthStack,
  setAwsToken,
  setEcomSupplier,
} from '../store/actions';
import type { Session } from '../store/records';
import { removeStoredState, store } from '../store/store';
import { Constant } from '../utils/Constant';
import { inTime } from '../utils/inTime';
import { queryClient } from '../utils/queryClient';
import { settings } from '../utils/settings';
import { attempt } from './attempt';
import { currentSession, getToken } from './currentSession';
import { drafts } from './drafts';
import { tellOtherTabs } from './followOtherTabs';
import { services } from './services';
import { switchServers } from './switchServers';

const PATIENCE = 5000;
const WORKSPACE_DELAY = 1000;

/** What fails, or takes for ever, must not keep the doctor signed in. */
const attemptSoon = (step: string, run: () => unknown) =>
  attempt(`Sign-out, ${step}`, () => inTime(PATIENCE, Promise.resolve(run())));

let isStopping = false;

/** Whether the session is there only for what the services still have to say. */
export const isLeaving = () => isStopping && !!getToken();

/** While the session is still good: some services ask for it. */
const stopServices = async (session: Session) => {
  isStopping = true;
  for (const isLast of [false, true]) {
    const group = services.filter(({ stopsLast = false }) => stopsLast === isLast);
    await Promise.all(
      group.map((service) => attemptSoon(service.name, () => service.stop?.(session))),
    );
  }
};

/** The screens that close now still show the workspace. Another doctor may have chosen his by then. */
const clearWorkspaceLater = () => {
  const { WorkspaceReducer } = store.getState();
  setTimeout(() => {
    const isUntouched = store.getState().WorkspaceReducer === WorkspaceReducer;
    if (isUntouched) store.dispatch(SetWorkspaceAction(null));
  }, WORKSPACE_DELAY);
};

/** A screen that is still open asks anew: an answer that it waits for would never reach it. */
const emptyQueryCache = () => {
  queryClient.getMutationCache().clear();
  queryClient.removeQueries({ type: 'inactive' });
  queryClient.resetQueries();
};

/** In one go, so that no screen is drawn with half of it. */
const forgetDoctor = () => {
  switchServers(settings.production);
  for (const action of [
    clearDoctorInfoReducer(),
    setAuthStack(null),
    setAwsToken(null),
    setEcomSupplier(null),
  ])
    store.dispatch(action);
};

const forgetChoices = () =>
  Promise.all([
    AsyncStorage.removeItem('selectedItemsCR'),
    AsyncStorage.setItem('isBVQ', '0'),
    AsyncStorage.setItem(Constant.MARKETPLACE_CART, ''),
  ]);

const cleanUp = async () => {
  const session = currentSession();
  if (session) await stopServices(session);
  // The doctor has signed in again in another tab, and this one with him: what is stored is his.
  if (session && getToken() !== session.jwtToken) {
    isStopping = false;
    return;
  }
  await attemptSoon('storage', forgetChoices);
  // Whoever reloads as soon as he sees the sign-in screen must not come back signed in.
  await attemptSoon('stored session', removeStoredState);
  forgetDoctor();
  isStopping = false;
  const isForgotten = services.map((service) =>
    attemptSoon(service.name, () => service.forget?.(session)),
  );
  emptyQueryCache();
  clearWorkspaceLater();
  await Promise.all(isForgotten);
};

let running: Promise<void> | undefined;

/**
 * Ends the session, whatever fails on the way. Asked again meanwhile, it is the same end: a second
 * one could hit a doctor who has just signed in.
 */
export const endSession = () => {
  running ??= cleanUp().finally(() => {
    running = undefined;
  });
  return running;
};

/** The doctor leaves by himself, and so do the other tabs of his browser. */
export const signOut = async () => {
  $amp.logEvent('Sign Out', { Screen: 'User' });
  await endSession();
  drafts.forget();
  await tellOtherTabs('signed out');
};
