/*
 * Links the device's push messages to the app's handlers. Registering attaches the listeners, then
 * sees to the permission and hands the token to `onToken`. Messages that arrive in front are
 * sorted by their data into hospital chat, channel notice, silent or ordinary notice, while taps
 * go to `onOpen` together with their origin. Failures around permission and token are logged, not
 * passed to the caller.
 */
import { isIOS } from '../../utils/platform';
import { localNotices } from './localNotices';
import { localNotificationService, type OpenHandler } from './localNotificationService';
import { pushClient } from './pushClient';
import type { NoticePart, PushData, PushMessage } from './records';
import { showHospitalChatNotice } from './showHospitalChatNotice';

type TokenHandler = (token: string) => void;
type NoticeHandler = (notice: NoticePart, data: PushData) => void;

/** The app shows these calls by itself, as it does the voice calls. */
const CALL_CLASSES = [
  'App\\Notifications\\InstantCallNotification',
  'App\\Notifications\\DoctorInstantCallNotification',
];

/**
 * A message without a notification part is shown from its data; with neither, the result is an
 * empty object.
 */
const noticePart = ({ notification, data }: PushMessage): NoticePart => notification ?? data ?? {};

/**
 * These get no notice in front: info updates, anything with a `twi_account_sid`, even an empty
 * one, and the call classes, found anywhere within the class name.
 */
const isSilent = ({ type, class: name, twi_account_sid }: PushData) =>
  type === 'updateInfo' ||
  twi_account_sid !== undefined ||
  CALL_CLASSES.some((call) => name?.includes(call));

/**
 * The first match wins: `sendbird` goes before `channel_id`, and the silent check is reached only
 * without both.
 */
const receiveInFront = (message: PushMessage, showNotice: NoticeHandler) => {
  const { data = {}, notification } = message;
  if (data.sendbird) {
    showHospitalChatNotice(data.sendbird);
  } else if (data.channel_id) {
    const { title, body } = notification ?? {};
    // A channel message with neither title nor body shows nothing, and doesn't fall through to
    // `showNotice`.
    if (title || body) localNotificationService.showNotification(title, body, {}, data);
  } else if (!isSilent(data)) {
    showNotice(noticePart(message), data);
  }
};

/** Only the failure's message: the rest may hold the token. */
const log = (line: string, failure?: unknown) =>
  console.warn(line, (failure as Error | undefined)?.message ?? '');

/** Connects the app to the push messages of this device. */
export const fcmService = {
  /** Once in a process: the listeners also serve whoever signs in later. */
  async register(onToken: TokenHandler, onNotice: NoticeHandler, onOpen: OpenHandler) {
    // Listeners come first, since the permission step may wait for the doctor's answer.
    fcmService.createNotificationListeners(onToken, onNotice, onOpen);
    await fcmService.checkPermission(onToken);
  },

  async checkPermission(onToken: TokenHandler) {
    try {
      const isGranted = await pushClient.hasPermission();
      await (isGranted ? fcmService.getToken(onToken) : fcmService.requestPermission(onToken));
    } catch (failure) {
      log('error [FCMServices] Permission reject', failure);
    }
  },

  async getToken(onToken: TokenHandler) {
    try {
      const token = await pushClient.getToken();
      // Without a token `onToken` isn't called; the lack is only logged.
      if (token) onToken(token);
      else log('error [FCMService] User does not have device token');
    } catch (failure) {
      log('error [FCMService] Get token rejected', failure);
    }
  },

  /** Without the permission a device still needs its token, for calls and chats. */
  async requestPermission(onToken: TokenHandler) {
    await pushClient
      .requestPermission()
      .catch((failure) => log('error [FCMService] Request Permission Rejected', failure));
    // The catch above lets this run after a failed request too.
    await fcmService.getToken(onToken);
  },

  async deleteToken() {
    try {
      await pushClient.deleteToken();
    } catch (failure) {
      log('error [FCMService] deleteToken error', failure);
    }
  },

  createNotificationListeners(onToken: TokenHandler, onNotice: NoticeHandler, onOpen: OpenHandler) {
    const open = (message: PushMessage, origin: 'from_background' | 'open_app') =>
      onOpen(noticePart(message), origin, message);
    pushClient.onOpened((message) => open(message, 'from_background'));
    // Resolves to nothing when no push started the app, and then `onOpen` isn't called.
    pushClient.getInitialMessage().then((message) => message && open(message, 'open_app'));
    pushClient.onMessage((message) => receiveInFront(message, onNotice));
    // A renewed token takes the same way as the first.
    pushClient.onTokenRefresh(onToken);
  },

  /** At the sign-out, before the token goes. */
  unRegister() {
    fcmService.setBadgeCount(0);
  },

  setBadgeCount(count = 0) {
    // Does nothing on Android.
    if (isIOS()) localNotices.setBadge(count);
  },
};
