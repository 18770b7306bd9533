import { useEffect } from 'react';
import { DeviceEventEmitter } from 'react-native';
import { INVALID_TOKEN } from '../../api/RequestFactory';
import { translate } from '../../i18n/i18n';
import { logoutApp } from '../../store/actions';
import { useAppDispatch, useAppSelector } from '../../store/store';
import { alert } from '../../utils/alert';

/** Signs the doctor out once per session, however many requests are refused. */
export const useExpiredSession = () => {
  const dispatch = useAppDispatch();
  const token = useAppSelector((state) => state.authStackReducer.auth_stack?.jwtToken);
  useEffect(() => {
    if (!token) return;
    const subscription = DeviceEventEmitter.addListener(INVALID_TOKEN, (refused: string) => {
      // An answer that took long may still be about the session before.
      if (refused !== token) return;
      subscription.remove();
      dispatch(logoutApp());
      alert(translate('common.expires'));
    });
    return () => subscription.remove();
  }, [token, dispatch]);
};
