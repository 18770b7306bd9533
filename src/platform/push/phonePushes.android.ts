import {
  getDevicePushTokenAsync,
  type NotificationTaskPayload,
  registerTaskAsync,
  unregisterForNotificationsAsync,
} from 'expo-notifications';
import { defineTask } from 'expo-task-manager';
import type { phonePushes as elsewhere } from './phonePushes';
import type { PushData } from './records';

const TASK = 'push-messages';

const isWithoutSettings = (failure: Error) =>
  failure.message.includes('Firebase Messaging instance');

const ifThere = async <Value>(work: Promise<Value>) => {
  try {
    return await work;
  } catch (failure) {
    if (isWithoutSettings(failure as Error)) return undefined;
    throw failure;
  }
};

export const phonePushes: typeof elsewhere = {
  listen(receive) {
    defineTask<NotificationTaskPayload>(TASK, async ({ data: message }) => {
      // Taps are reported elsewhere.
      if ('actionIdentifier' in message) return;
      const { title, body } = (message.notification ?? {}) as { title?: string; body?: string };
      const notification = message.notification ? { title, body } : undefined;
      await receive({ data: message.data as PushData, notification });
    });
    registerTaskAsync(TASK).catch(() => {});
  },
  getToken: async () => (await ifThere(getDevicePushTokenAsync()))?.data,
  async deleteToken() {
    await ifThere(unregisterForNotificationsAsync());
  },
};
