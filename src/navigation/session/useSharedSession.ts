import { useEffect } from 'react';
import { InformationManagerModule } from '../../platform/native/InformationManagerModule';
import { getToken } from '../../store/session';
import { useAppSelector } from '../../store/store';
import { JsonString } from '../../utils/text';
import { useOnlineSession } from './useOnlineSession';

/** Tells the phone's native side who is signed in; never about the development servers. */
export const useSharedSession = () => {
  const isSignedOut = useAppSelector((state) => !state.authStackReducer.auth_stack);
  const user = useAppSelector((state) => state.DoctorInfoReducer.doctorInfo.user);
  const isDevelopment = useAppSelector((state) => state.APIReducer.baseURL.includes('dev'));
  const token = useOnlineSession()?.jwtToken;

  useEffect(() => {
    if (isSignedOut) InformationManagerModule?.shareInformation('', '', '');
  }, [isSignedOut]);

  useEffect(() => {
    if (!token || !user || isDevelopment) return;
    InformationManagerModule?.getInformation((json) => {
      const shared = JsonString<{ token?: string }>(json);
      // The doctor may have left while the phone was looking it up.
      if (shared?.token === token || getToken() !== token) return;
      InformationManagerModule?.shareInformation(user.name ?? '', user.avatar ?? '', token);
    });
  }, [token, user, isDevelopment]);
};
