import { DeviceEventEmitter } from 'react-native';
import { INVALID_TOKEN } from '../api/RequestFactory';
import { translate } from '../i18n/i18n';
import { logoutApp } from '../store/actions';
import { store } from '../store/store';
import { alert } from '../utils/alert';
import { getToken } from './currentSession';
import { tellOtherTabs } from './followOtherTabs';

/**
 * A refused token means that its session is over, whichever request it was refused to: the doctor is
 * signed out and told, once, however many requests follow, as soon as `whenFree` lets him go: a visit
 * goes on without a session. What he was writing stays (`useDraft`).
 */
export const watchExpiry = (whenFree: (end: () => void) => void) => {
  let expired = '';
  const stop = store.subscribe(() => {
    if (!getToken()) expired = '';
  });
  const subscription = DeviceEventEmitter.addListener(INVALID_TOKEN, (refused: string) => {
    // An answer that took long may still be about the session before.
    if (refused !== getToken() || refused === expired) return;
    expired = refused;
    void tellOtherTabs({ expiredToken: refused });
    whenFree(() => {
      if (refused !== getToken()) return;
      store.dispatch(logoutApp());
      alert(translate('common.expires'));
    });
  });
  return () => {
    stop();
    subscription.remove();
  };
};
