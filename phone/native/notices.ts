import type { Notice } from '../Handset.ts';
import type { NativeHost, NativeModules } from './records.ts';

const TAP = 'expo.modules.notifications.actions.DEFAULT';

/** `expo-notifications` */
export const notices = ({ phone, emitFrom }: NativeHost): NativeModules => {
  const responseTo = ({ identifier, content, trigger }: Notice, action = TAP) => ({
    actionIdentifier: action,
    notification: { date: Date.now(), request: { identifier, content, trigger } },
  });
  const drop = (identifier: string) => {
    const index = phone.notices.findIndex((notice) => notice.identifier === identifier);
    if (index >= 0) phone.notices.splice(index, 1);
  };
  return {
    ExpoNotificationScheduler: {
      async scheduleNotificationAsync(
        identifier: string,
        content: Notice['content'],
        trigger: unknown,
      ) {
        drop(identifier);
        phone.notices.push({ identifier, content, trigger });
        return identifier;
      },
    },
    ExpoNotificationsEmitter: {
      getLastNotificationResponse: () =>
        phone.tappedNotice ? responseTo(phone.tappedNotice) : null,
      tap: (notice: Notice, button?: string) =>
        emitFrom(
          'ExpoNotificationsEmitter',
          'onDidReceiveNotificationResponse',
          responseTo(notice, button),
        ),
    },
    ExpoNotificationPresenter: {
      dismissNotificationAsync: async (identifier: string) => drop(identifier),
      dismissAllNotificationsAsync: async () => void phone.notices.splice(0),
    },
  };
};
