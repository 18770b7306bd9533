/*
 * Takes the Android notice through one live session, with the app's state, the microphone
 * permission and the background service all mocked. The mocked service doesn't run its task by
 * itself: `begin` does, which lets the tests look at the time between asking for a start and the
 * start itself.
 */
import { getRecordingPermissionsAsync } from 'expo-audio';
import { AppState } from 'react-native';
import service from 'react-native-background-actions';
import { showLiveNotice } from './liveNotice.android';

jest.mock('expo-audio', () => ({ getRecordingPermissionsAsync: jest.fn() }));
jest.mock('react-native-background-actions', () => ({
  __esModule: true,
  default: { start: jest.fn(async () => {}), stop: jest.fn(async () => {}) },
}));

const { start, stop } = jest.mocked(service);
const settled = () => new Promise(setImmediate);

const move = async (state: 'active' | 'background') => {
  AppState.currentState = state;
  // Calls listeners that were removed too, since the mocked `remove` does nothing.
  for (const [, listener] of jest.mocked(AppState.addEventListener).mock.calls) listener(state);
  await settled();
};

const allow = (granted: boolean) =>
  jest.mocked(getRecordingPermissionsAsync).mockResolvedValue({ granted } as never);

/** Android has begun the service that was asked for last. */
const begin = async () => {
  // Not awaited, because the task returns a promise that never settles.
  void start.mock.lastCall?.[0]();
  await settled();
};

const types = () => start.mock.calls.map(([, { foregroundServiceType }]) => foregroundServiceType);

test('the notice comes from the front only, covers what is allowed, and ends after it has begun', async () => {
  jest.spyOn(AppState, 'addEventListener').mockReturnValue({ remove() {} });
  allow(false);
  AppState.currentState = 'background';
  showLiveNotice(true);
  await settled();
  expect(start).not.toHaveBeenCalled();

  await move('active');
  await begin();
  allow(true);
  // The permission has changed, but the notice must not be replaced from the background.
  await move('background');
  expect(types()).toEqual([['mediaPlayback']]);
  await move('active');
  expect(types()).toEqual([['mediaPlayback'], ['mediaPlayback', 'microphone']]);
  expect(stop).toHaveBeenCalledTimes(1);

  showLiveNotice(false);
  await settled();
  // Still 1: the second start was asked for but hasn't begun, and the stop waits behind it.
  // `begin` lets it through, which makes 2.
  expect(stop).toHaveBeenCalledTimes(1);
  await begin();
  expect(stop).toHaveBeenCalledTimes(2);
});
