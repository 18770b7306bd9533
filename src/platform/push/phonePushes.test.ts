import { addNotificationReceivedListener, getDevicePushTokenAsync } from 'expo-notifications';
import { defineTask } from 'expo-task-manager';
import { phonePushes } from './phonePushes.ios';

jest.mock('expo-notifications', () => ({
  addNotificationReceivedListener: jest.fn(),
  getDevicePushTokenAsync: jest.fn(),
  registerTaskAsync: async () => null,
}));
jest.mock('expo-task-manager', () => ({ defineTask: jest.fn() }));

const ask = jest.mocked(getDevicePushTokenAsync);

test('an iPhone’s token: none without the right to pushes, and no endless wait without a network', async () => {
  for (const [data, token] of [
    ['apns', 'apns'],
    ['apns fcm', 'fcm'],
  ]) {
    ask.mockResolvedValueOnce({ type: 'ios', data });
    expect(await phonePushes.getToken()).toBe(token);
    expect(await phonePushes.getApnsToken()).toBe('apns');
  }
  ask.mockRejectedValueOnce(new Error('no valid “aps-environment” entitlement string found'));
  expect(await phonePushes.getToken()).toBeUndefined();

  jest.useFakeTimers();
  ask.mockReturnValueOnce(new Promise(() => {}));
  const late = expect(phonePushes.getToken()).rejects.toThrow();
  await jest.advanceTimersByTimeAsync(10_000);
  await late;
});

test('the app receives what comes to an iPhone while it is in front, but not its own notices', () => {
  const receive = jest.fn();
  phonePushes.listen(receive);
  const hear = jest.mocked(addNotificationReceivedListener).mock.lastCall?.[0];
  const content = { title: 'ZEVA', body: null, data: null };
  for (const trigger of [{ type: 'push', payload: { aps: {}, appt_id: '1' } }, null])
    hear?.({ date: 1, request: { identifier: '1', content, trigger } } as never);
  expect(receive.mock.calls).toEqual([
    [{ data: { appt_id: '1' }, notification: { title: 'ZEVA' } }],
  ]);
});

test('of what comes while an iPhone’s app is away, only chat messages are left to do for it', async () => {
  const receive = jest.fn();
  phonePushes.listen(receive);
  const run = jest.mocked(defineTask).mock.lastCall?.[1];
  const push = (data: object, appState: 'active' | 'background') =>
    run?.({
      data: { data, notification: { body: 'Tin nhắn mới!' } },
      executionInfo: { appState, eventId: '1', taskName: '' },
      error: null,
    });
  await push({ appt_id: '1' }, 'background');
  await push({ id: 'm1' }, 'active');
  expect(receive).not.toHaveBeenCalled();
  await push({ id: 'm1' }, 'background');
  expect(receive.mock.calls).toEqual([[{ data: { id: 'm1' } }]]);
});
