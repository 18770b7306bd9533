import { noticePlace } from './noticePlace';
import { outerNotices } from './outerNotices.web';
import type { LocalNotice, LocalNoticeClient, PushMessage } from './records';
import { stripNotice } from './stripNotice';

type Posted = {
  id: string;
  title: string;
  message: string;
  isSilent: boolean;
  isOfChat: boolean;
  staysOpen?: boolean;
  onTap(): void;
};

const isAllowed = () => globalThis.Notification?.permission === 'granted';

/** Outside the page where the doctor allows it, else in a strip within the app. */
const post = ({ id, title, message, isSilent, isOfChat, staysOpen, onTap }: Posted) => {
  try {
    if (!isAllowed()) throw new Error('Not allowed');
    const looks = { body: message, silent: isSilent, requireInteraction: staysOpen };
    // One that takes the place of another would make no sound otherwise.
    const options = { ...looks, renotify: !isSilent };
    outerNotices.show(id, title, options, () => {
      window.focus();
      onTap();
    });
  } catch {
    // Browsers on phones refuse it to pages, whatever the doctor allows.
    stripNotice.show({ id, title, message, isOfChat, staysOpen, onTap });
  }
};

let report: (notice: LocalNotice) => void = () => {};
const pushHandlers = new Set<(message: PushMessage) => void>();

export const localNotices: LocalNoticeClient = {
  createChannel() {},
  configure({ onNotice }) {
    report = onNotice;
  },
  show({ id, title, message, playSound, staysOpen, data, bigText }) {
    const onTap = () => report({ data, title, message, bigText, userInteraction: true });
    const isSilent = !playSound;
    const isOfChat = isSilent && !staysOpen;
    const place = noticePlace({ id, title, message, playSound });
    post({ id: place, title, message, isSilent, isOfChat, staysOpen, onTap });
  },
  cancel(id) {
    outerNotices.close(id);
    stripNotice.close(id);
  },
  cancelAll() {
    outerNotices.closeAll();
    stripNotice.closeAll();
  },
  setBadge() {},

  hasPermission: async () => isAllowed(),
  /** A page may only ask after a press; the strip does. */
  requestPermission: async () => isAllowed(),

  showPush(push) {
    const { title = '', body = '' } = push.notification ?? {};
    const onTap = () => {
      for (const handler of [...pushHandlers]) handler(push);
    };
    const isOfChat = !!push.data?.channel_id;
    const place = noticePlace({ title, message: body, playSound: !isOfChat });
    post({ id: place, title, message: body, isSilent: false, isOfChat, onTap });
  },
  onPushTap(handler) {
    pushHandlers.add(handler);
    return { remove: () => void pushHandlers.delete(handler) };
  },
  takeStartingPush: async () => null,
};
