import {
  addNotificationReceivedListener,
  addPushTokenListener,
  getDevicePushTokenAsync,
  unregisterForNotificationsAsync,
} from 'expo-notifications';
import { Settings } from 'react-native';
import { withTimeout } from '../../utils/withTimeout';
import { secretStorage } from '../secrets/secretStorage';
import { onPushTask } from './onPushTask';
import type { phonePushes as elsewhere } from './phonePushes';
import { pushIn } from './pushIn';
import type { PushData } from './records';

/** Without a network an iPhone never answers. */
const PATIENCE = 10_000;

/** Simulators and builds without the right to pushes */
const isWithoutPushes = ({ message }: Error) => /aps-environment|simulator/.test(message);

const APNS_KEY = 'apns-token';

/** With the push service's settings, `plugins/iphonePushes` adds that service's token to the iPhone's own. */
const take = async (both: string) => {
  const [apnsToken = '', token = apnsToken] = both.split(' ');
  await secretStorage.setItem(APNS_KEY, apnsToken).catch(() => {});
  return token;
};

export const phonePushes: typeof elsewhere = {
  listen(receive) {
    addNotificationReceivedListener(({ request }) => {
      const push = pushIn(request);
      if (push) receive(push);
    });
    // While the app is away the iPhone shows the notice. A chat's number on the icon is the app's.
    onPushTask(({ data }, isAway) => {
      const { id } = data as PushData;
      return isAway && id && receive({ data: data as PushData });
    });
  },
  async getToken() {
    try {
      return await take((await withTimeout(PATIENCE, getDevicePushTokenAsync())).data);
    } catch (failure) {
      if (isWithoutPushes(failure as Error)) return undefined;
      throw failure;
    }
  },
  getApnsToken: async () => (await secretStorage.getItem(APNS_KEY)) ?? undefined,
  onToken: (handler) => void addPushTokenListener(async ({ data }) => handler(await take(data))),
  deleteToken() {
    // `plugins/iphonePushes` reads it when the next doctor signs in.
    Settings.set({ isPushTokenOver: true });
    return unregisterForNotificationsAsync();
  },
};
