import { DeviceEventEmitter } from 'react-native';
import { createStore } from 'zustand/vanilla';
import { INVALID_TOKEN } from '../api/RequestFactory';
import { translate } from '../i18n/i18n';
import { openedStore } from '../platform/chatStore/openedStore';
import { logoutApp } from '../store/actions';
import { store } from '../store/store';
import { alert } from '../utils/alert';
import { takeAlerts } from '../utils/takeAlerts';
import { attempt } from './attempt';
import { currentSession, getToken } from './currentSession';
import { joinsNextSession, tellOtherTabs } from './followOtherTabs';
import { isLeaving } from './signOut';
import { unsentText } from './unsentText';

/** The token of a session that has ended while its doctor was in a room, where he still is */
export const endedInRoom = createStore(() => ({ token: '' }));

/**
 * What the doctor hasn't read yet may name a patient, and would stand above the sign-in screen of a
 * shared computer. He gets it when he signs in again. Questions go with the screens that ask them.
 */
const putAwayUnread = () => {
  const ended = currentSession();
  const unread = takeAlerts().filter(({ buttons }) => buttons.length < 2);
  if (unread.length === 0) return;
  const stop = store.subscribe(() => {
    const session = currentSession();
    if (!session || session.jwtToken === ended?.jwtToken) return;
    stop();
    if (session.userID === ended?.userID)
      for (const { title, message } of unread) alert(title, message);
  });
};

/** A colleague may be the next one to sign in, and what waits here would be gone with it. */
const tellEnd = async (unkept: number, unsent: Promise<number>) =>
  alert(translate('common.expires'), unsentText(unkept, await unsent));

/**
 * Signs the doctor out and tells him so when the server refuses his token, once for any number of
 * refused requests. `whenFree` may delay that: a doctor in a video visit can finish it first. What
 * he was typing is kept, see `useDraft`.
 */
export const watchExpiry = (whenFree: (end: () => void) => void) => {
  let expired = '';
  const stop = store.subscribe(() => {
    if (!getToken()) expired = '';
  });
  const subscription = DeviceEventEmitter.addListener(INVALID_TOKEN, async (refused: string) => {
    // A slow answer may still belong to the previous session.
    if (refused !== getToken() || refused === expired) return;
    // He is signing out himself, and the server was quicker than this device.
    if (isLeaving()) return;
    expired = refused;
    // Before anything ends: all tabs share what is stored, such as the token for pushes.
    if (await attempt('Other tabs', () => joinsNextSession({ jwtToken: refused }))) return;
    void tellOtherTabs({ expiredToken: refused });
    endedInRoom.setState({ token: refused });
    whenFree(() => {
      endedInRoom.setState({ token: '' });
      if (refused !== getToken()) return;
      putAwayUnread();
      // Before the sign-out closes the chats
      const unsent = openedStore.countUnsent().catch(() => 0);
      void tellEnd(openedStore.countUnkept(), unsent);
      store.dispatch(logoutApp());
    });
  });
  return () => {
    stop();
    subscription.remove();
  };
};
