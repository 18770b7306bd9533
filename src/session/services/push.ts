import { Platform } from 'react-native';
import { request } from '../../api/request';
import { getDeviceId } from '../../platform/device/deviceId';
import { fcmService } from '../../platform/push/fcmService';
import { localNotificationService } from '../../platform/push/localNotificationService';
import { pushClient } from '../../platform/push/pushClient';
import { setFCMToken } from '../../store/actions';
import { store } from '../../store/store';
import { API } from '../../utils/Constant';
import { FORM_HEADERS, formDataOf } from '../../utils/files/formData';
import type { Service } from '../Service';

/** The back end sends its notices to this device. */
const tellBackEnd = async (token: string) => {
  const form = await formDataOf([
    ['device_type', Platform.OS],
    ['device_id', await getDeviceId()],
    ['device_token', token],
  ]);
  await request().post(API.PostDevice, form, FORM_HEADERS, false);
};

/** The device's token changes with each sign-out; the store tells the others of a new one. */
export const push: Service = {
  name: 'push messages',
  follows: ({ APIReducer, FCMTokenReducer }) => [APIReducer.echoURL, FCMTokenReducer.fcm_token],
  async start() {
    const { APIReducer, FCMTokenReducer } = store.getState();
    pushClient.setServer(APIReducer.echoURL);
    const token = await pushClient.getToken();
    if (token === FCMTokenReducer.fcm_token) await tellBackEnd(token);
    // The clean-up of the very first start has forgotten it; with it, the services start anew.
    else store.dispatch(setFCMToken(token));
  },
  stopsLast: true,
  async stop() {
    fcmService.unRegister();
    localNotificationService.unregister();
    await fcmService.deleteToken();
  },
  forget() {
    pushClient.setServer();
    store.dispatch(setFCMToken(''));
  },
};
