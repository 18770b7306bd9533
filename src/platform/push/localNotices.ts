import AsyncStorage from '@react-native-async-storage/async-storage';
import {
  AndroidImportance,
  addNotificationResponseReceivedListener,
  dismissAllNotificationsAsync,
  dismissNotificationAsync,
  getLastNotificationResponse,
  getPermissionsAsync,
  type NotificationResponse,
  requestPermissionsAsync,
  scheduleNotificationAsync,
  setBadgeCountAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
} from 'expo-notifications';
import { joinable } from '../../utils/joinable';
import { noticeChannel } from './noticeChannel';
import { noticePlace } from './noticePlace';
import { pushIn } from './pushIn';
import type { LocalNotice, LocalNoticeClient, PushMessage } from './records';

/** The phone reports every tap to one listener, so each notice of the app says whose it is. */
type Posted = { notice?: LocalNotice; push?: PushMessage; isSilent?: boolean };

const postedOf = ({ notification: { request } }: NotificationResponse): Posted => {
  // Shown by the phone while nobody saw the app
  const push = pushIn(request);
  return push ? { push } : (request.content.data ?? {});
};

let lastTap = '';

/** The tap that has started the app last */
const STARTING_KEY = 'starting-push';

const tapIn = ({ notification: { request, date } }: NotificationResponse) =>
  `${request.identifier} ${date}`;

/** The tap that started the app is kept by the phone, and on some also reported. */
const isNew = (response: NotificationResponse) => {
  const tap = tapIn(response);
  if (tap === lastTap) return false;
  lastTap = tap;
  return true;
};

/**
 * Android ends apps that lie in the background, and later starts them with the same tap again, whoever has
 * signed in since.
 */
const isRepeated = async (response: NotificationResponse) => {
  const tap = tapIn(response);
  const isSame = (await AsyncStorage.getItem(STARTING_KEY)) === tap;
  if (!isSame) await AsyncStorage.setItem(STARTING_KEY, tap);
  return isSame;
};

/** Several parts of the app ask at its start: one dialog answers all of them. */
const requestPermission = joinable(async () => {
  const ios = { allowAlert: true, allowBadge: true, allowSound: true };
  return (await requestPermissionsAsync({ ios })).granted;
});

const ignoreFailure = (work: Promise<unknown>) => void work.catch(() => {});

export const localNotices: LocalNoticeClient = {
  createChannel: ({ id, ...texts }) =>
    ignoreFailure(
      setNotificationChannelAsync(id, {
        ...texts,
        importance: AndroidImportance.HIGH,
        sound: 'default',
        enableVibrate: true,
      }),
    ),
  configure({ onNotice }) {
    const report = (response: NotificationResponse) => {
      const { notice } = postedOf(response);
      if (notice && isNew(response)) onNotice(notice);
    };
    setNotificationHandler({
      async handleNotification({ request }) {
        const { isSilent }: Posted = request.content.data ?? {};
        // Of a push that comes while the app is in front, the app shows what there is to see. A call
        // that rings on when the doctor leaves the app still counts as in front on Android.
        const isShown = !pushIn(request);
        return {
          shouldShowBanner: isShown,
          shouldShowList: isShown,
          // On Android the channel has a sound; this alone keeps a notice silent.
          shouldPlaySound: isShown && !isSilent,
          shouldSetBadge: false,
        };
      },
    });
    addNotificationResponseReceivedListener(report);
    const reportStart = async (first: NotificationResponse) => {
      const { notice } = postedOf(first);
      if (notice && isNew(first) && !(await isRepeated(first))) onNotice(notice);
    };
    const first = getLastNotificationResponse();
    if (first) ignoreFailure(reportStart(first));
    ignoreFailure(requestPermission());
  },
  show({ id, title, message, channelId, data, bigText, playSound, soundName, ...more }) {
    const notice: LocalNotice = { data, title, message, bigText, userInteraction: true };
    ignoreFailure(
      scheduleNotificationAsync({
        identifier: noticePlace({ id, title, message, playSound }) || undefined,
        content: {
          title,
          subtitle: more.subText,
          body: message,
          data: { notice, isSilent: !playSound } satisfies Posted,
          sound: playSound && (soundName ?? true),
          vibrate: playSound && more.vibration ? [0, more.vibration] : [],
          color: more.color,
          priority: more.priority,
          autoDismiss: more.autoCancel,
          categoryIdentifier: more.category,
        },
        trigger: { channelId },
      }),
    );
  },
  cancel: (id) => ignoreFailure(dismissNotificationAsync(id)),
  cancelAll: () => ignoreFailure(dismissAllNotificationsAsync()),
  setBadge: (count) => ignoreFailure(setBadgeCountAsync(count)),

  hasPermission: async () => (await getPermissionsAsync()).granted,
  requestPermission,

  showPush(push) {
    const { title, body } = push.notification ?? {};
    const content = { title, body, data: { push } satisfies Posted };
    ignoreFailure(scheduleNotificationAsync({ content, trigger: { channelId: noticeChannel.id } }));
  },
  onPushTap: (handler) =>
    addNotificationResponseReceivedListener((response) => {
      const { push } = postedOf(response);
      if (push && isNew(response)) handler(push);
    }),
  async takeStartingPush() {
    const first = getLastNotificationResponse();
    const push = first && postedOf(first).push;
    return push && isNew(first) && !(await isRepeated(first)) ? push : null;
  },
};
