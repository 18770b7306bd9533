import { DeviceEventEmitter } from 'react-native';
import { getStoredState } from 'redux-persist';
import { INVALID_TOKEN } from '../api/RequestFactory';
import { otherTabs, type TabNews } from '../platform/tabs/otherTabs';
import { ActionTypes } from '../store/ActionTypes';
import { setAuthStack } from '../store/actions';
import type { RootState } from '../store/rootReducer';
import { persistConfig, persistor, store } from '../store/store';
import { attempt } from './attempt';
import { currentSession } from './currentSession';

export const tellOtherTabs = (news: TabNews) =>
  attempt('Other tabs', () => otherTabs.tell(news, persistor.flush));

/** Closes what shows the doctor at once; what is stored is the business of the tab that he left. */
const leave = () => {
  persistor.pause();
  store.dispatch(setAuthStack(null));
  setTimeout(otherTabs.restart);
};

const readStored = async () => {
  const state = (await getStoredState(persistConfig)) as RootState | undefined;
  return { payload: state, signedIn: state?.authStackReducer.auth_stack };
};

/** As if a request of this tab had been refused. One that was asleep may hear of it after the next sign-in. */
const expire = async (token: string) => {
  const { signedIn } = await readStored();
  if (!signedIn || signedIn.jwtToken === token) DeviceEventEmitter.emit(INVALID_TOKEN, token);
};

/** The same doctor goes on where he is; forms stay open. */
const takeOver = async () => {
  const { payload, signedIn } = await readStored();
  const here = currentSession();
  if (here && signedIn && here.userID !== signedIn.userID) leave();
  else if (signedIn)
    store.dispatch({ type: ActionTypes.REHYDRATE, key: persistConfig.key, payload });
};

/** A browser has one doctor at a time: all its tabs sign in and out together. */
export const followOtherTabs = () => {
  const stop = otherTabs.listen((news) => {
    if (news === 'signed in') void attempt('Other tabs', takeOver);
    else if (news !== 'signed out') void attempt('Other tabs', () => expire(news.expiredToken));
    else if (currentSession()) leave();
  });
  // Somebody may have signed in while this tab was starting and heard nothing yet.
  if (!currentSession()) void attempt('Other tabs', takeOver);
  return stop;
};
