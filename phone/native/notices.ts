/*
 * Keeps the notices that the phone shows in `phone.notices`, and passes arrivals and taps to the
 * app. A notice that arrives while the app is in front waits in `held` until the app answers
 * through `handleNotificationAsync`; otherwise it is shown at once. `responseTo` gives arrivals
 * and taps the same shape.
 */
import type { Notice } from '../Handset.ts';
import type { NativeHost, NativeModules } from './records.ts';

const TAP = 'expo.modules.notifications.actions.DEFAULT';

/** In milliseconds: for so long Android takes an app that was left for one in front. */
const LEAVING_TIME = 700;

/** `expo-notifications` */
export const notices = ({ phone, emitFrom }: NativeHost): NativeModules => {
  // The date is set once and kept on the notice, so a held notice that is shown and tapped later
  // still has its time of arrival.
  const responseTo = (notice: Notice, action = TAP) => {
    const { identifier, content, trigger } = notice;
    notice.date ??= Date.now();
    return {
      actionIdentifier: action,
      notification: { date: notice.date, request: { identifier, content, trigger } },
    };
  };
  // An unknown identifier must stop here: `splice(-1, 1)` would remove the last notice.
  const drop = (identifier: string) => {
    const index = phone.notices.findIndex((notice) => notice.identifier === identifier);
    if (index >= 0) phone.notices.splice(index, 1);
  };
  // A notice with a known identifier replaces the old one and moves to the end.
  const show = (notice: Notice) => {
    drop(notice.identifier);
    phone.notices.push(notice);
  };
  /** The app decides about these. */
  const held = new Map<string, Notice>();
  // With 700, an app left 500 ms ago still counts as in front, and one left 700 ms ago does not.
  const isInFront = () => phone.isInFront || Date.now() - phone.leftAt < LEAVING_TIME;

  return {
    ExpoNotificationsHandlerModule: {
      async handleNotificationAsync(identifier: string, behavior: { shouldShowBanner: boolean }) {
        const notice = held.get(identifier);
        if (notice && behavior.shouldShowBanner) show(notice);
      },
    },
    ExpoNotificationScheduler: {
      async scheduleNotificationAsync(
        identifier: string,
        content: Notice['content'],
        trigger: unknown,
      ) {
        const notice = { identifier, content, trigger };
        // The identifier is returned without waiting for the app's decision.
        if (isInFront()) {
          held.set(identifier, notice);
          const { notification } = responseTo(notice);
          const event = { id: identifier, notification };
          emitFrom('ExpoNotificationsHandlerModule', 'onHandleNotification', event);
        } else show(notice);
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
    ExpoBadgeModule: {
      async setBadgeCountAsync(count: number) {
        phone.badge = count;
      },
    },
    ExpoNotificationPresenter: {
      dismissNotificationAsync: async (identifier: string) => drop(identifier),
      // Empties the same array in place, so whoever holds it sees the change.
      dismissAllNotificationsAsync: async () => void phone.notices.splice(0),
    },
  };
};
