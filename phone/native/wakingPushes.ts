import type { NativeHost } from './records.ts';

const EVENT = 'TaskManager.executeTask';

/** Android's push service, by `expo-notifications` and `expo-task-manager` */
export const wakingPushes = ({ emitFrom }: NativeHost) => ({
  ExpoPushTokenManager: {
    getDevicePushTokenAsync: async () => crypto.randomUUID(),
    unregisterForNotificationsAsync: async () => {},
  },
  ExpoBackgroundNotificationTasksModule: { registerTaskAsync: async () => {} },
  ExpoTaskManager: {
    EVENT_NAME: EVENT,
    notifyTaskFinishedAsync: async () => {},
    push: (data: object) =>
      emitFrom('ExpoTaskManager', EVENT, {
        data: { data, notification: null },
        executionInfo: { eventId: '1', taskName: 'push-messages' },
      }),
  },
});
