import { onlineManager } from '@tanstack/react-query';
import { setAuthStack, setFCMToken } from '../store/actions';
import type { Session } from '../store/records';
import { store } from '../store/store';
import { followSession } from './followSession';
import type { Service } from './Service';
import { services } from './services';
import { endSession } from './signOut';

jest.mock('./services', () => ({ services: [] }));

const anh = { jwtToken: 'anh', userID: 1001 } as Session;

const add = (service: Partial<Service>) => {
  const start = jest.fn();
  services.push({ name: 'test', start, ...service });
  return start;
};

const connect = (isConnected: boolean) => onlineManager.setOnline(isConnected);

const haveFirstScreen = () => jest.advanceTimersByTime(3000);

let stop: () => void;

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  services.length = 0;
  store.dispatch(setAuthStack(null));
  stop = followSession();
  connect(false);
});

afterEach(() => stop());

test('services start after the first screen, and again when the network is back', () => {
  const [local, online] = [add({ isLocal: true }), add({})];
  haveFirstScreen();
  expect(local).not.toHaveBeenCalled();

  store.dispatch(setAuthStack(anh));
  connect(true);
  expect(local.mock.calls).toEqual([[anh]]);
  expect(online).not.toHaveBeenCalled();
  haveFirstScreen();
  expect(online.mock.calls).toEqual([[anh]]);

  store.dispatch(setFCMToken('of no interest'));
  connect(true);
  expect(online).toHaveBeenCalledTimes(1);
  connect(false);
  connect(true);
  expect(online).toHaveBeenCalledTimes(2);
  expect(local).toHaveBeenCalledTimes(1);
});

test('a service starts anew with what it follows, whatever becomes of the others', () => {
  add({ isLocal: true, start: () => Promise.reject(new Error('Network Error')) });
  add({
    isLocal: true,
    start: () => {
      throw new Error('Broken');
    },
  });
  const start = add({
    isLocal: true,
    follows: ({ FCMTokenReducer }) => [FCMTokenReducer.fcm_token],
  });
  store.dispatch(setAuthStack(anh));
  for (const token of ['one', 'one', 'two']) store.dispatch(setFCMToken(token));
  expect(start).toHaveBeenCalledTimes(3);
});

test('a service that fails is tried again, ever more rarely, until it works or nobody needs it', async () => {
  const [away, broken] = [add({ isLocal: true }), add({ isLocal: true })];
  away.mockRejectedValueOnce(new Error('503'));
  broken.mockRejectedValue(new Error('Broken'));
  const tries = () => [away, broken].map(({ mock }) => mock.calls.length);
  const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);
  store.dispatch(setAuthStack(anh));
  await pass(9);
  expect(tries()).toEqual([1, 1]);
  await pass(21);
  expect(tries()).toEqual([2, 3]);
  await pass(3600);
  expect(tries()).toEqual([2, 17]);
  store.dispatch(setAuthStack(null));
  await pass(3600);
  expect(tries()).toEqual([2, 17]);
});

test('nothing starts for a session that is being left, and all for the next one', async () => {
  const start = add({
    isLocal: true,
    follows: ({ FCMTokenReducer }) => [FCMTokenReducer.fcm_token],
    stop: () => store.dispatch(setFCMToken('made by another service')),
  });
  store.dispatch(setAuthStack(anh));
  expect(start).toHaveBeenCalledTimes(1);
  await endSession();
  expect(start).toHaveBeenCalledTimes(1);
  const ha = { ...anh, jwtToken: 'ha' };
  store.dispatch(setAuthStack(ha));
  expect(start).toHaveBeenLastCalledWith(ha);
});
