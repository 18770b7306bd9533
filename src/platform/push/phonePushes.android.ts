import {
  addPushTokenListener,
  getDevicePushTokenAsync,
  unregisterForNotificationsAsync,
} from 'expo-notifications';
import { onPushTask } from './onPushTask';
import type { phonePushes as elsewhere } from './phonePushes';
import type { PushData } from './records';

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
  listen: (receive) =>
    onPushTask((push) => {
      const { title, body } = (push.notification ?? {}) as { title?: string; body?: string };
      const notification = push.notification ? { title, body } : undefined;
      return receive({ data: push.data as PushData, notification });
    }),
  getToken: async () => (await ifThere(getDevicePushTokenAsync()))?.data,
  getApnsToken: async () => undefined,
  onToken: (handler) => void addPushTokenListener(({ data }) => handler(data)),
  async deleteToken() {
    await ifThere(unregisterForNotificationsAsync());
  },
};
