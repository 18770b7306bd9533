import type { NotificationRequest } from 'expo-notifications';
import type { PushData, PushMessage } from './records';

/** The push behind a notice that the phone shows by itself; nothing for notices of the app. */
export const pushIn = ({ content, trigger }: NotificationRequest): PushMessage | undefined => {
  if (!trigger || !('type' in trigger) || trigger.type !== 'push') return undefined;
  // An iPhone has the server's own fields only there.
  const { aps: _, ...payload } = ('payload' in trigger && trigger.payload) || {};
  const { title, body } = content;
  // Where the text of a push reads like JSON, Android has that for its data. Whoever writes to the
  // doctor could open any screen, or end the app.
  const data = 'dataString' in content ? {} : content.data;
  const text = { ...(title && { title }), ...(body && { body }) };
  return {
    data: { ...payload, ...data } as PushData,
    ...((title || body) && { notification: text }),
  };
};
