import { DeviceEventEmitter } from 'react-native';
import { createStore } from 'zustand/vanilla';
import { INVALID_TOKEN } from '../api/RequestFactory';
import { translate } from '../i18n/i18n';
import { openedStore } from '../platform/chatStore/openedStore';
import { logoutApp } from '../store/actions';
import { store } from '../store/store';
import { alert } from '../utils/alert';
import { getToken } from './currentSession';
import { tellOtherTabs } from './followOtherTabs';
import { isLeaving } from './signOut';

/** The token of a session that has ended while its doctor was in a room, where he still is */
export const endedInRoom = createStore(() => ({ token: '' }));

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
  const subscription = DeviceEventEmitter.addListener(INVALID_TOKEN, (refused: string) => {
    // A slow answer may still belong to the previous session.
    if (refused !== getToken() || refused === expired) return;
    // He is signing out himself, and the server was quicker than this device.
    if (isLeaving()) return;
    expired = refused;
    void tellOtherTabs({ expiredToken: refused });
    endedInRoom.setState({ token: refused });
    whenFree(() => {
      endedInRoom.setState({ token: '' });
      if (refused !== getToken()) return;
      const count = openedStore.countUnkept();
      store.dispatch(logoutApp());
      const loss = count > 0 ? translate('components.unkeptMessages', { count }) : undefined;
      alert(translate('common.expires'), loss);
    });
  });
  return () => {
    stop();
    subscription.remove();
  };
};
