import { Colors } from '../../utils/colors';
import { isIOS } from '../../utils/platform';
import { localNotices } from './localNotices';
import { noticeChannel } from './noticeChannel';
import type { LocalNotice, NoticeFields, OpenedNotice, PushData } from './records';

type NoticeOptions = Partial<
  Pick<NoticeFields, 'playSound' | 'soundName' | 'vibration' | 'priority' | 'category'>
>;

/** `origin` tells how the app came to the notice. */
export type OpenHandler = (
  text: unknown,
  origin: 'from_background' | 'open_app' | 'default',
  notice: OpenedNotice,
) => void;

const leadsSomewhere = ({ data, userInteraction }: LocalNotice) =>
  !!data && userInteraction && !data.stringeePushNotification && data.type !== 'updateInfo';

/** The notices that the app shows by itself. */
export const localNotificationService = {
  setUpChannel() {
    if (!isIOS()) localNotices.createChannel(noticeChannel);
  },

  /** Once in a process: asks for the permission, and hears taps from then on. */
  configure(open: OpenHandler) {
    localNotices.configure({
      onNotice(notice) {
        const text = isIOS() ? notice.message : notice.bigText || notice.message;
        if (leadsSomewhere(notice)) open(text, 'default', notice);
      },
    });
  },

  /** At the sign-out. Taps are still heard afterwards: nobody configures a second time. */
  unregister() {
    localNotices.cancelAll();
  },

  /** `payload` is what a tap on the notice reports. */
  showNotification(title = '', message = '', options: NoticeOptions = {}, payload?: PushData) {
    const { playSound = false, soundName = 'default' } = options;
    localNotices.show({
      title,
      message,
      playSound,
      soundName,
      data: payload,
      channelId: noticeChannel.id,
      ...(isIOS()
        ? this.buildIOSNotification(options)
        : this.buildAndroidNotification(title, options)),
    });
  },

  buildAndroidNotification: (title: string, options: NoticeOptions) => ({
    subText: title,
    bigText: '',
    color: Colors.blue_5,
    vibration: options.vibration ?? 300,
    priority: options.priority ?? 'high',
    autoCancel: true,
  }),

  buildIOSNotification: ({ category = '' }: NoticeOptions) => ({ category }),

  /** A new chat message; silent, and a tap only opens the app. */
  showSendBirdNotification(title = '', message = '') {
    localNotices.show({ title, message, playSound: false, channelId: noticeChannel.id });
  },

  cancelAllLocalNotification() {
    localNotices.cancelAll();
  },
  removeDeliveredNotificationByID(id: number) {
    localNotices.cancel(String(id));
  },
};
