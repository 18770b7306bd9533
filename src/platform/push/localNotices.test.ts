/*
 * Runs the phone's localNotices against a mocked expo-notifications. Notices are posted through
 * the mock, and the posted request is turned back into the response that a tap would bring, which
 * is handed to the registered listeners. The module and its mocks keep state between tests, among
 * it the last tap, so the tests take the latest calls or clear them first.
 */
import {
  addNotificationResponseReceivedListener,
  getLastNotificationResponse,
  type NotificationResponse,
  scheduleNotificationAsync,
  setNotificationHandler,
} from 'expo-notifications';
import { localNotices } from './localNotices';
import { noticeChannel } from './noticeChannel';

jest.mock('expo-notifications', () => ({
  addNotificationResponseReceivedListener: jest.fn(() => ({ remove() {} })),
  getLastNotificationResponse: jest.fn(),
  requestPermissionsAsync: async () => ({ granted: true }),
  scheduleNotificationAsync: jest.fn(async () => {}),
  setNotificationHandler: jest.fn(),
}));

const listen = jest.mocked(addNotificationResponseReceivedListener);
const post = jest.mocked(scheduleNotificationAsync);

/** The phone's answer to a tap on the notice posted last. */
const tapOnLast = () => {
  const request = post.mock.lastCall?.[0];
  // The number of posts serves as the date. A tap is recognised by identifier and date, so taps on
  // different posts count as different, while a second response for the same post is the same tap.
  const notification = { date: post.mock.calls.length, request };
  return { actionIdentifier: 'tap', notification } as unknown as NotificationResponse;
};

const tap = (response: NotificationResponse) => {
  // Notice and push listeners both get every tap, as on the phone; each has to pick out its own.
  for (const [listener] of listen.mock.calls) listener(response);
};

const notice = { title: 'Hoa', message: 'text', channelId: 'c', data: { appt_id: '1' } };
const push = { notification: { title: 'Hoa' }, data: { appt_id: '2' } };

test('each tap is reported once, to the one whose notice it was', async () => {
  const onNotice = jest.fn();
  const onPush = jest.fn();
  localNotices.show({ ...notice, id: 0, playSound: true });
  const first = tapOnLast();
  // The same tap now comes two ways: as the one that started the app, and through the listeners
  // below.
  jest.mocked(getLastNotificationResponse).mockReturnValue(first);
  localNotices.configure({ onNotice });
  localNotices.onPushTap(onPush);
  // The starting tap belongs to a notice, so there is no push to take.
  expect(await localNotices.takeStartingPush()).toBeNull();
  tap(first);
  // The starting tap is reported only after AsyncStorage has been asked whether it is a repeat.
  // This lets that work finish.
  await new Promise(setImmediate);
  // One call, although the tap came twice: configure had already noted it as the last tap.
  expect(onNotice.mock.calls).toEqual([
    [
      {
        data: { appt_id: '1' },
        title: 'Hoa',
        message: 'text',
        bigText: undefined,
        userInteraction: true,
      },
    ],
  ]);

  localNotices.showPush(push);
  expect(post).toHaveBeenLastCalledWith(
    expect.objectContaining({ trigger: { channelId: noticeChannel.id } }),
  );
  tap(tapOnLast());
  expect(onPush.mock.calls).toEqual([[push]]);
  // Still the one call from before: the push's tap didn't reach the notice handler.
  expect(onNotice).toHaveBeenCalledTimes(1);
});

// The push data sits in the content in one case and in the trigger's payload in the other, where
// the content has none.
test.each<[object, { type: string; payload?: object }, object]>([
  // As Android tells of a notice that it has shown while the app was closed
  [{ data: { appt_id: '3', 'google.message_id': '1' } }, { type: 'push' }, { appt_id: '3' }],
  [
    { title: 'Hoa', data: null },
    { type: 'push', payload: { aps: {}, appt_id: '3' } },
    { appt_id: '3' },
  ],
])('a tap on a notice of the phone itself reports the push: %j', (content, trigger, data) => {
  const onPush = jest.fn();
  // Forgets the listeners of earlier tests, so the tap reaches only the one added next.
  listen.mockClear();
  localNotices.onPushTap(onPush);
  // Both cases have date 1. The identifier made from the trigger keeps them apart; with equal ones
  // the second would be dropped as a repeated tap.
  const request = { identifier: JSON.stringify(trigger), content, trigger };
  tap({ notification: { date: 1, request } } as unknown as NotificationResponse);
  expect(onPush).toHaveBeenCalledWith(
    expect.objectContaining({ data: expect.objectContaining(data) }),
  );
});

// The identifier decides what is replaced. Silent notices with one title share it whatever their
// text, while notices with a sound and the same title differ by message.
test('a notice takes the place of the same chat’s, and of no other patient’s', () => {
  const place = (title: string, message: string, playSound: boolean) => {
    localNotices.show({ ...notice, title, message, playSound });
    return post.mock.lastCall?.[0].identifier;
  };
  expect(place('Bình', 'Chào', false)).toBe(place('Bình', 'Đến nhé', false));
  expect(place('Bình', 'Chào', false)).not.toBe(place('Lan', 'Chào', false));
  expect(place('Vượt ngưỡng', 'Hoa: 14,2', true)).not.toBe(place('Vượt ngưỡng', 'An: 3', true));
});

test('a silent notice stays silent on a channel with a sound', async () => {
  localNotices.configure({ onNotice: jest.fn() });
  // configure sets a new handler each time, so the last one is taken.
  const handler = jest.mocked(setNotificationHandler).mock.lastCall?.[0];
  const playsSound = async (playSound: boolean) => {
    localNotices.show({ ...notice, playSound });
    // The handler reads the silence from the data that `show` posted, not from the channel.
    return (await handler?.handleNotification(tapOnLast().notification))?.shouldPlaySound;
  };
  expect(await playsSound(false)).toBe(false);
  expect(await playsSound(true)).toBe(true);
});

// The trigger decides: a notice that the app posted is shown in front, a push is left to the app.
test.each([
  ['a call that rings on when the doctor leaves the app', { call: 'u' }, { channelId: 'c' }, true],
  ['not the push itself', { appt_id: '1' }, { type: 'push' }, false],
])('in front, the phone shows %s', async (_, data, trigger, isShown) => {
  localNotices.configure({ onNotice: jest.fn() });
  const handler = jest.mocked(setNotificationHandler).mock.lastCall?.[0];
  const notification = { request: { content: { data }, trigger } } as never;
  expect(await handler?.handleNotification(notification)).toMatchObject({
    shouldShowBanner: isShown,
    shouldPlaySound: isShown,
  });
});
