/*
 * Plays the push service: it hands out the phone's token, changes it, and wakes the app's
 * background task with data. The token lives in `phone.pushToken`, and `tellToken` sends whatever
 * stands there as an event.
 */
import type { NativeHost } from './records.ts';

const EVENT = 'TaskManager.executeTask';

/** The phone's push service, by `expo-notifications` and `expo-task-manager` */
export const wakingPushes = ({ phone, emitFrom }: NativeHost) => {
  const tellToken = () =>
    emitFrom('ExpoPushTokenManager', 'onDevicePushToken', { devicePushToken: phone.pushToken });
  return {
    ExpoPushTokenManager: {
      async getDevicePushTokenAsync() {
        // Without a token the app gets an error and no event.
        if (!phone.pushToken) throw new Error('Unable to get Firebase Messaging instance');
        tellToken();
        return phone.pushToken;
      },
      async unregisterForNotificationsAsync() {
        // A phone that has no token does not gain one by this.
        if (phone.pushToken) phone.pushToken = crypto.randomUUID();
      },
      /** The service does so when it likes. */
      exchange(token: string) {
        // Set first, because `tellToken` reads it from the phone.
        phone.pushToken = token;
        tellToken();
      },
    },
    ExpoBackgroundNotificationTasksModule: { registerTaskAsync: async () => {} },
    ExpoTaskManager: {
      EVENT_NAME: EVENT,
      notifyTaskFinishedAsync: async () => {},
      // Only an iPhone also says whether the app is in front.
      push: (data: object) =>
        emitFrom('ExpoTaskManager', EVENT, {
          data: { data, notification: null },
          executionInfo: {
            eventId: '1',
            taskName: 'push-messages',
            ...(phone.platform === 'ios' && {
              appState: phone.isInFront ? 'active' : 'background',
            }),
          },
        }),
    },
  };
};
