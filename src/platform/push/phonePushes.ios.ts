import {
  addNotificationReceivedListener,
  addPushTokenListener,
  getDevicePushTokenAsync,
  unregisterForNotificationsAsync,
} from 'expo-notifications';
import { withTimeout } from '../../utils/withTimeout';
import { onPushTask } from './onPushTask';
import type { phonePushes as elsewhere } from './phonePushes';
import { pushIn } from './pushIn';
import type { PushData } from './records';

/** Without a network an iPhone never answers. */
const PATIENCE = 10_000;

/** Simulators and builds without the right to pushes */
const isWithoutPushes = ({ message }: Error) => /aps-environment|simulator/.test(message);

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
      return (await withTimeout(PATIENCE, getDevicePushTokenAsync())).data;
    } catch (failure) {
      if (isWithoutPushes(failure as Error)) return undefined;
      throw failure;
    }
  },
  onToken: (handler) => void addPushTokenListener(({ data }) => handler(data)),
  deleteToken: unregisterForNotificationsAsync,
};
