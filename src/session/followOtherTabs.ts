import { DeviceEventEmitter } from 'react-native';
import { INVALID_TOKEN } from '../api/RequestFactory';
import { reloadHere } from '../api/reload';
import { systemCallScreen } from '../platform/calls/systemCallScreen';
import { pushClient } from '../platform/push/pushClient';
import { otherTabs, type TabNews } from '../platform/tabs/otherTabs';
import { ActionTypes } from '../store/ActionTypes';
import { setAuthStack, setLoading, updateDataMeet } from '../store/actions';
import { closedMeeting } from '../store/closedMeeting';
import type { Session } from '../store/records';
import { persistConfig, persistor, readStoredState, store } from '../store/store';
import { attempt } from './attempt';
import { currentSession, getToken } from './currentSession';
import { drafts } from './drafts';

export const tellOtherTabs = (news: TabNews) =>
  attempt('Other tabs', () => otherTabs.tell(news, persistor.flush));

/**
 * In milliseconds: longer than a sign-out takes on a dead line. Its tab may have been closed
 * meanwhile.
 */
const PATIENCE = 20_000;

let hasLeft = false;

/**
 * Signs out in this tab only. The tab in which the doctor signed out deletes what is stored; until
 * it has, nobody can sign in here.
 */
const leave = (isOver = true) => {
  hasLeft = true;
  persistor.pause();
  systemCallScreen.endAllCalls();
  // Lies above all screens, and would first ask whether the page may be left.
  store.dispatch(updateDataMeet(closedMeeting));
  store.dispatch(setAuthStack(null));
  if (!isOver) store.dispatch(setLoading(true));
  setTimeout(otherTabs.restart, isOver ? 0 : PATIENCE);
};

const readStored = async () => {
  const payload = await readStoredState();
  return { payload, signedIn: payload?.authStackReducer.auth_stack };
};

/**
 * Handles a session that another tab found expired. A tab that was asleep may hear of it only after
 * the next sign-in, so compare the tokens.
 */
const expire = async (token: string) => {
  const { signedIn } = await readStored();
  if (!signedIn || signedIn.jwtToken === token) DeviceEventEmitter.emit(INVALID_TOKEN, token);
};

/**
 * Takes over the session from the storage. If it is the same doctor, screens and forms stay open.
 */
const takeOver = async () => {
  const { payload, signedIn } = await readStored();
  const here = currentSession();
  if (here && signedIn && here.userID !== signedIn.userID) leave();
  else if (signedIn) {
    if (!here && drafts.areLeftByAnother(signedIn.userID)) await otherTabs.restart();
    pushClient.readAgain();
    store.dispatch({ type: ActionTypes.REHYDRATE, key: persistConfig.key, payload });
  }
};

/**
 * A page that was kept for the back button, as by Safari, has heard nothing meanwhile. Its doctor may have
 * signed out since, and on a dead line no server would tell.
 */
const catchUp = async () => {
  const { signedIn } = await readStored();
  if (currentSession() && !signedIn) leave();
  else await takeOver();
};

/**
 * Tells whether the doctor has signed in anew in another tab, and joins him then. A tab that was asleep
 * hears of an expired session late: what is stored by then belongs to the next one.
 */
export const joinsNextSession = async ({ jwtToken }: Pick<Session, 'jwtToken'>) => {
  if (getToken() === jwtToken) {
    const { signedIn } = await readStored();
    if (signedIn && signedIn.jwtToken !== jwtToken) await takeOver();
  }
  return getToken() !== jwtToken;
};

const hear = (news: Exclude<TabNews, string>) =>
  'changed' in news ? reloadHere(news.changed) : expire(news.expiredToken);

/** A browser has one doctor at a time: all its tabs sign in and out together. */
export const followOtherTabs = () => {
  const stop = otherTabs.listen((news) => {
    if (news === 'signed in') void attempt('Other tabs', takeOver);
    else if (news === 'awake again') void attempt('Other tabs', catchUp);
    else if (typeof news === 'object') void attempt('Other tabs', () => hear(news));
    else if (currentSession() || hasLeft) leave(news === 'signed out');
  });
  // Somebody may have signed in while this tab was starting and not yet listening.
  if (!currentSession()) void attempt('Other tabs', takeOver);
  return stop;
};
