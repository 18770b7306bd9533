import { Platform } from 'react-native';
import { RequestFactory } from '../../api/RequestFactory';
import { request } from '../../api/request';
import { getDeviceId } from '../../platform/device/deviceId';
import { fcmService } from '../../platform/push/fcmService';
import { localNotificationService } from '../../platform/push/localNotificationService';
import { pushClient } from '../../platform/push/pushClient';
import { owedRequests } from '../../platform/secrets/owedRequests';
import { setFCMToken } from '../../store/actions';
import { store } from '../../store/store';
import { atEachConnection } from '../../utils/atEachConnection';
import { API } from '../../utils/Constant';
import { FORM_HEADERS, formDataOf } from '../../utils/files/formData';
import { attempt } from '../attempt';
import { currentSession } from '../currentSession';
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

type Removal = { token: string; jwtToken: string; baseURL: string };

/**
 * After a sign-out it must not go on sending them, and ends the session. Without a network it hears of
 * that later, whoever has signed in since.
 */
const removals = owedRequests<Removal>('push-removals', async (removal) => {
  const endpoints = new RequestFactory(removal, removal.baseURL).getRequest('AuthRequest');
  await endpoints?.deleteToken(removal.token);
});

const finishLeaving = () => {
  void attempt('Push token', pushClient.finishDeletion);
  void attempt('Push registration', async () => {
    const { fcm_token: token } = store.getState().FCMTokenReducer;
    // The back end keeps one entry for a device, and may just have dropped that of the next doctor.
    if ((await removals.sendAll()) && currentSession() && token) await tellBackEnd(token);
  });
};

/** The device's token changes with each sign-out; the store tells the others of a new one. */
export const push: Service = {
  name: 'push messages',
  setUp: () => atEachConnection(finishLeaving),
  follows: ({ APIReducer, FCMTokenReducer }) => [APIReducer.echoURL, FCMTokenReducer.fcm_token],
  async start() {
    const { APIReducer, FCMTokenReducer } = store.getState();
    pushClient.setServer(APIReducer.echoURL);
    const token = await pushClient.getToken();
    // The clean-up of the very first start has forgotten it; with it, the services start anew.
    if (token !== FCMTokenReducer.fcm_token) return store.dispatch(setFCMToken(token));
    await attempt('Push registration', removals.sendAll);
    await tellBackEnd(token);
  },
  stopsLast: true,
  async stop({ jwtToken }) {
    const { APIReducer, FCMTokenReducer } = store.getState();
    const { baseURL } = APIReducer;
    // Whoever leaves at once has none yet, but a session.
    const token = FCMTokenReducer.fcm_token ?? '';
    fcmService.unRegister();
    localNotificationService.unregister();
    // Each is told whatever becomes of the other.
    await Promise.all([
      fcmService.deleteToken(),
      attempt('Push registration', () => removals.add({ token, jwtToken, baseURL })),
    ]);
  },
  forget() {
    pushClient.setServer();
    store.dispatch(setFCMToken(''));
  },
};
