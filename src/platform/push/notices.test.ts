import { Platform } from 'react-native';
import { fcmService } from './fcmService';
import { localNotices } from './localNotices';
import { localNotificationService } from './localNotificationService';
import { pushClient } from './pushClient';
import type { LocalNotice, PushData, PushMessage } from './records';
import { showPushNotice } from './showPushNotice';

jest.mock('./localNotices', () => ({
  localNotices: { show: jest.fn(), configure: jest.fn(), onPushTap: jest.fn() },
}));
jest.mock('./pushClient', () => ({
  pushClient: {
    onMessage: jest.fn(),
    onOpened: jest.fn(),
    onTokenRefresh: jest.fn(),
    getInitialMessage: async () => null,
  },
}));

const open = jest.fn();
fcmService.createNotificationListeners(jest.fn(), showPushNotice, open);
localNotificationService.configure(open);
const receiveInFront = jest.mocked(pushClient.onMessage).mock.calls[0]?.[0];
const tap = jest.mocked(localNotices.configure).mock.calls[0]?.[0].onNotice;

const show = jest.mocked(localNotices.show);
const chatPush = JSON.stringify({ sender: { name: 'Bình' } });

beforeEach(() => {
  Platform.OS = 'android';
});

describe('in front', () => {
  test.each<[string, PushMessage, object]>([
    [
      'its notification',
      { notification: { title: 'Lịch hẹn', body: 'Hoa' }, data: { title: 'other', appt_id: '1' } },
      {
        title: 'Lịch hẹn',
        message: 'Hoa',
        playSound: true,
        data: { title: 'other', appt_id: '1' },
      },
    ],
    [
      'HTML as plain text, under the name of the app',
      { data: { body: '<p>Hoa &amp; Lan</p><p>SpO2 < 90%</p>' } },
      { title: 'ZEVA Pro', message: 'Hoa & Lan\nSpO2 < 90%', playSound: true },
    ],
    [
      'a chat message without a sound, to be opened by a tap',
      { notification: { title: 'Bình', body: 'Chào' }, data: { id: 'm1', channel_id: 'c1' } },
      { title: 'Bình', message: 'Chào', playSound: false, data: { id: 'm1', channel_id: 'c1' } },
    ],
    [
      'who has written in the older chat',
      { data: { sendbird: chatPush } },
      { title: 'Bình', message: 'Tin nhắn mới!', playSound: false },
    ],
  ])('a push shows %s', (_, message, notice) => {
    receiveInFront?.(message);
    expect(show).toHaveBeenCalledTimes(1);
    expect(show).toHaveBeenCalledWith(expect.objectContaining(notice));
  });

  test.each<PushMessage>([
    {},
    { notification: {}, data: {} },
    { notification: { title: 'only a title' } },
    { data: { sendbird: 'no JSON' } },
    { data: { channel_id: 'c1' } },
    { data: { type: 'updateInfo', body: 'text' } },
    { data: { twi_account_sid: 'AC', body: 'text' } },
    { data: { class: 'App\\Notifications\\InstantCallNotification', body: 'text' } },
    { data: { class: 'App\\Notifications\\DoctorInstantCallNotification', body: 'text' } },
  ])('%j shows nothing', (message) => {
    receiveInFront?.(message);
    expect(show).not.toHaveBeenCalled();
  });
});

test('a tap on a notice opens it only where it leads somewhere', () => {
  const notice = (data?: PushData): LocalNotice => ({
    data,
    userInteraction: true,
    title: 'Hoa',
    message: 'text',
  });
  tap?.(notice());
  tap?.(notice({ type: 'updateInfo' }));
  tap?.(notice({ stringeePushNotification: '{}' }));
  tap?.({ ...notice({ appt_id: '1' }), userInteraction: false });
  expect(open).not.toHaveBeenCalled();
  tap?.(notice({ appt_id: '1' }));
  expect(open).toHaveBeenCalledWith('text', 'default', notice({ appt_id: '1' }));
});
