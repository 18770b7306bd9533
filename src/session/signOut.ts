import AsyncStorage from '@react-native-async-storage/async-storage';
import { systemCallScreen } from '../platform/calls/systemCallScreen';
import { secretStorage } from '../platform/secrets/secretStorage';
import { otherTabs } from '../platform/tabs/otherTabs';
import {
  clearDoctorInfoReducer,
  SetWorkspaceAction,
  setAuthStack,
  setAwsToken,
  setEcomSupplier,
  setEMRInfo,
} from '../store/actions';
import type { Session } from '../store/records';
import { removeStoredState, store } from '../store/store';
import { Constant } from '../utils/Constant';
import { joinable } from '../utils/joinable';
import { queryClient } from '../utils/queryClient';
import { settings } from '../utils/settings';
import { steadyStorage } from '../utils/steadyStorage';
import { withTimeout } from '../utils/withTimeout';
import { attempt } from './attempt';
import { currentSession, getToken } from './currentSession';
import { drafts } from './drafts';
import { joinsNextSession, tellOtherTabs } from './followOtherTabs';
import { formerWorkspace } from './formerWorkspace';
import { leftBehind } from './leftBehind';
import { ownChoices } from './ownChoices';
import { services } from './services';
import { switchServers } from './switchServers';

const PATIENCE = 5000;
/** By then it is noted what the servers must hear. */
const NOTING = 1000;
let patienceWithServers = PATIENCE;
const WORKSPACE_DELAY = 1000;

/** A step that fails or takes too long must not keep the doctor signed in. */
const attemptSoon = (step: string, run: () => unknown, patience = PATIENCE) =>
  attempt(`Sign-out, ${step}`, () => withTimeout(patience, Promise.resolve(run())));

let isStopping = false;

/**
 * Whether the sign-out has begun: the session is still valid, but only for the services' last
 * requests.
 */
export const isLeaving = () => isStopping && !!getToken();

/** Some services need the session to stop. */
const stopServices = async (session: Session) => {
  isStopping = true;
  for (const isLast of [false, true]) {
    const group = services.filter(({ stopsLast = false }) => stopsLast === isLast);
    await Promise.all(
      group.map(({ name, stop }) => attemptSoon(name, () => stop?.(session), patienceWithServers)),
    );
  }
};

const forgetServices = (session: Session | null, isFirst: boolean) =>
  Promise.all(
    services
      .filter(({ forgetsFirst = false }) => forgetsFirst === isFirst)
      .map((service) => attemptSoon(service.name, () => service.forget?.(session))),
  );

/**
 * The closing screens still show the workspace, so clear it a moment later, unless the next doctor
 * has already chosen his.
 */
const clearWorkspaceLater = () => {
  const { WorkspaceReducer } = store.getState();
  setTimeout(() => {
    const isUntouched = store.getState().WorkspaceReducer === WorkspaceReducer;
    if (isUntouched) store.dispatch(SetWorkspaceAction(null));
  }, WORKSPACE_DELAY);
};

/**
 * Screens that are still open need a reset, not a removal: a removed query would never get its
 * answer.
 */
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
    setEMRInfo({}),
  ])
    store.dispatch(action);
};

const putCartAway = async (doctor?: number) => {
  const cart = await steadyStorage.getItem(Constant.MARKETPLACE_CART);
  // A full browser may refuse it. Even so, the next doctor must find none.
  if (cart && doctor)
    await attempt('Sign-out, cart', () =>
      leftBehind.write(doctor, Constant.MARKETPLACE_CART, cart),
    );
  await steadyStorage.removeItem(Constant.MARKETPLACE_CART);
};

/** If only his session has expired, the doctor goes on where he was. */
const leaveBehind = ({ userID }: Session) =>
  Promise.all([formerWorkspace.keep(userID, store.getState().WorkspaceReducer), drafts.store()]);

const tidyStorage = async (doctor?: number) => {
  await putCartAway(doctor);
  // Last, since a full browser has no room for it.
  await AsyncStorage.setItem('isBVQ', '0');
};

const cleanUp = async () => {
  const session = currentSession();
  if (session) {
    // At once: he may reload the page as soon as he hears of it.
    const isLeft = attemptSoon('drafts', () => leaveBehind(session));
    await stopServices(session);
    await isLeft;
  }
  if (session && (await attempt('Sign-out, other tabs', () => joinsNextSession(session)))) {
    isStopping = false;
    return;
  }
  await attemptSoon('storage', () => tidyStorage(session?.userID));
  await forgetServices(session, true);
  // A browser that is reloaded at the sign-in screen must not be signed in again.
  await attemptSoon('stored session', removeStoredState);
  forgetDoctor();
  isStopping = false;
  const isForgotten = forgetServices(session, false);
  // At the first start of all, the splash screen would begin anew.
  if (session) emptyQueryCache();
  clearWorkspaceLater();
  await isForgotten;
};

/**
 * Ends the session, even if steps fail. A second call while this is running joins it: otherwise it
 * could hit a doctor who has just signed in.
 */
export const endSession = joinable(cleanUp);

/** Holds the token of a session that its doctor is ending. */
const ENDING = 'ending-session';

/**
 * The doctor signs out himself: his calls end, unsaved texts are dropped, and his other browser tabs
 * sign out too.
 */
export const signOut = async () => {
  $amp.logEvent('Sign Out', { Screen: 'User' });
  systemCallScreen.endAllCalls();
  // On a dead line the services take their time, and he may have gone by then.
  void tellOtherTabs('signing out');
  const session = currentSession();
  const isNoted =
    session && attempt('Sign-out, note', () => secretStorage.setItem(ENDING, session.jwtToken));
  // Before the end, which would store them and spare their files
  drafts.forget();
  void ownChoices.forget(Constant.CHOSEN_CONSULTING_ROOMS);
  await endSession();
  await isNoted;
  await attempt('Sign-out, note', () => secretStorage.removeItem(ENDING));
  if (session) await attempt('Sign-out, what was left', () => leftBehind.forget(session.userID));
  await tellOtherTabs('signed out');
  if (await otherTabs.canRestart()) await otherTabs.restart();
};

/**
 * At the start of the app: on a dead line a sign-out takes its time, and its doctor may have closed the
 * app meanwhile. Whoever opens it next would be signed in as him. He needn't wait for the line: the
 * servers hear of it behind the opened app.
 */
export const finishSignOut = async () => {
  patienceWithServers = NOTING;
  await attempt('Sign-out, the rest', async () => {
    const token = getToken();
    if (token && token === (await secretStorage.getItem(ENDING))) await signOut();
  });
  patienceWithServers = PATIENCE;
};
