import { phonePushes } from './phonePushes';
import { pushClient } from './pushClient';

jest.mock('./localNotices', () => ({ localNotices: {} }));
// Jest's phone has no randomness.
jest.mock('../../utils/newUUID', () => {
  let count = 0;
  return { newUUID: () => `token ${++count}` };
});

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
  await pushClient.deleteToken();
});
