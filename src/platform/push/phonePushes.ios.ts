import {
  addNotificationReceivedListener,
  getDevicePushTokenAsync,
  unregisterForNotificationsAsync,
} from 'expo-notifications';
import { withTimeout } from '../../utils/withTimeout';
import type { phonePushes as elsewhere } from './phonePushes';
import { pushIn } from './pushIn';

/** Without a network an iPhone never answers. */
const PATIENCE = 10_000;

/** Simulators and builds without the right to pushes */
const isWithoutPushes = ({ message }: Error) => /aps-environment|simulator/.test(message);

export const phonePushes: typeof elsewhere = {
  /** While the app is in front; otherwise the iPhone shows them. */
  listen(receive) {
    addNotificationReceivedListener(({ request }) => {
      const push = pushIn(request);
      if (push) receive(push);
    });
  },
  async getToken() {
    try {
      return (await withTimeout(PATIENCE, getDevicePushTokenAsync())).data;
    } catch (failure) {
      if (isWithoutPushes(failure as Error)) return undefined;
      throw failure;
    }
  },
  deleteToken: unregisterForNotificationsAsync,
};
