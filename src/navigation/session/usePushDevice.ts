import { useEffect } from 'react';
import { Platform } from 'react-native';
import { request } from '../../api/request';
import { TwilioService } from '../../platform/conversations/TwilioService';
import { getDeviceId } from '../../platform/device/deviceId';
import { pushClient } from '../../platform/push/pushClient';
import { useAppSelector } from '../../store/store';
import { API } from '../../utils/Constant';
import { FORM_HEADERS, formDataOf } from '../../utils/formData';
import { useOnlineSession } from './useOnlineSession';

const registerPushDevice = async (token: string) => {
  // After a sign-out the store still holds the former token. The new one starts this again.
  if ((await pushClient.getToken()) !== token) return;
  const form = await formDataOf([
    ['device_type', Platform.OS],
    ['device_id', await getDeviceId()],
    ['device_token', token],
  ]);
  await request().post(API.PostDevice, form, FORM_HEADERS, false);
  TwilioService.fcmToken = token;
  await TwilioService.setupPushToken();
};

/** The back end and the conversations send their push messages to this device. */
export const usePushDevice = () => {
  const session = useOnlineSession();
  const token = useAppSelector((state) => state.FCMTokenReducer.fcm_token);
  useEffect(() => {
    if (session && token)
      registerPushDevice(token).catch((failure: Error) =>
        console.log('Unable to regist fcm token?', failure.message),
      );
  }, [session, token]);
};
