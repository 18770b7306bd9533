import { secretStorage } from '../secrets/secretStorage';
import { phonePushes } from './phonePushes';
import { pushClient } from './pushClient';

jest.mock('./localNotices', () => ({ localNotices: {} }));
// A phone whose build has no push service
jest.mock('./phonePushes', () => ({
  phonePushes: {
    listen() {},
    onToken: jest.fn(),
    getToken: jest.fn(async () => undefined),
    deleteToken: async () => {},
  },
}));
// Jest's phone has no randomness.
jest.mock('../../utils/newUUID', () => {
  let count = 0;
  return { newUUID: () => `token ${++count}` };
});

afterEach(() => pushClient.deleteToken());

test('a device keeps its token until the sign-out, and only asking makes a new one', async () => {
  const told = jest.fn();
  pushClient.onTokenRefresh(told);
  const [first, same] = await Promise.all([pushClient.getToken(), pushClient.getToken()]);
  expect(same).toBe(first);

  await pushClient.deleteToken();
  expect(told.mock.calls).toEqual([[first]]);

  const second = await pushClient.getToken();
  pushClient.deleteToken();
  const third = await pushClient.getToken();
  expect(new Set([first, second, third]).size).toBe(3);
  expect(told.mock.calls).toEqual([[first], [second], [third]]);
});

test('a token that the phone couldn’t delete goes later, and whoever uses it by then gets another', async () => {
  const remove = jest.spyOn(phonePushes, 'deleteToken');
  remove.mockRejectedValueOnce(new Error('SERVICE_NOT_AVAILABLE'));
  await expect(pushClient.deleteToken()).rejects.toThrow();
  const next = await pushClient.getToken();
  await pushClient.finishDeletion();
  expect(remove).toHaveBeenCalledTimes(2);
  expect(await pushClient.getToken()).not.toBe(next);
  await pushClient.finishDeletion();
  expect(remove).toHaveBeenCalledTimes(2);
});

test('a phone’s own token takes the place of a made-up or former one, but never after the sign-out', async () => {
  pushClient.setBackgroundHandler(() => {});
  const exchange = async (token: string) => {
    jest.mocked(phonePushes.onToken).mock.lastCall?.[0](token);
    await new Promise(setImmediate);
  };
  const madeUp = await pushClient.getToken();
  const told = jest.fn();
  pushClient.onTokenRefresh(told);
  await exchange('first');
  await exchange('first');
  await exchange('second');
  expect(await pushClient.getToken()).toBe('second');
  expect(told.mock.calls).toEqual([['first'], ['second']]);
  expect(madeUp).not.toBe('second');

  await pushClient.deleteToken();
  await exchange('third');
  expect(told).toHaveBeenCalledTimes(2);
  jest.mocked(phonePushes.getToken).mockResolvedValueOnce('fourth');
  expect(await pushClient.getToken()).toBe('fourth');
});

test('each start asks the phone for its token, and works with the stored one meanwhile', async () => {
  await secretStorage.setItem('push-token', 'former');
  const ask = jest.mocked(phonePushes.getToken).mockReturnValueOnce(new Promise(() => {}));
  expect(await pushClient.getToken()).toBe('former');
  expect(ask).toHaveBeenCalledTimes(1);
});
