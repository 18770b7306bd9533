/*
 * Registers the push token of this device with three receivers once a session is online. The hook
 * passes on the token held in the store, and it is compared with the one the push client gives
 * before anything is sent. A new session object, a returning network or a changed token starts the
 * registration again.
 */
import { useEffect } from 'react';
import { Platform } from 'react-native';
import { request } from '../../api/request';
import { RNTwilioPhone } from '../../platform/calls/RNTwilioPhone';
import { getDeviceId } from '../../platform/device/deviceId';
import { TwilioService } from '../../platform/olderChat/TwilioService';
import { pushClient } from '../../platform/push/pushClient';
import { useAppSelector } from '../../store/store';
import { API } from '../../utils/Constant';
import { FORM_HEADERS, formDataOf } from '../../utils/formData';
import { useOnlineSession } from './useOnlineSession';

const tellBackEnd = async (token: string) => {
  const form = await formDataOf([
    ['device_type', Platform.OS],
    ['device_id', await getDeviceId()],
    ['device_token', token],
  ]);
  await request().post(API.PostDevice, form, FORM_HEADERS, false);
};

const registerPushDevice = async (knownToken: string | null) => {
  // Asked anew each time, since the stored token may be out of date.
  const token = await pushClient.getToken();
  // After a sign-out the store still holds the former token. The new one starts this again.
  if (token !== knownToken) return;
  // Set before the calls below, because setupPushToken is handed no token.
  TwilioService.fcmToken = token;
  // The three start together. One failure rejects the whole and is logged by the hook, but doesn't
  // stop the other two.
  await Promise.all([
    tellBackEnd(token),
    TwilioService.setupPushToken(),
    RNTwilioPhone.registerTwilioPhone(token),
  ]);
};

/** Whoever sends push messages learns of this device: the back end, the conversations, the calls. */
export const usePushDevice = () => {
  const session = useOnlineSession();
  const token = useAppSelector((state) => state.FCMTokenReducer.fcm_token);
  useEffect(() => {
    if (session)
      registerPushDevice(token).catch((failure: Error) =>
        console.log('Unable to regist fcm token?', failure.message),
      );
  }, [session, token]);
};
