/*
 * Checks on a faked Android 15 that the headset question comes after the microphone's, and just
 * once.
 */
import { getRecordingPermissionsAsync } from 'expo-audio';
import { callAccess } from './callAccess';

const { PermissionsAndroid, Platform } =
  jest.requireActual<typeof import('react-native')>('react-native');

jest.mock('expo-audio', () => ({ getRecordingPermissionsAsync: jest.fn() }));
// The plain headsetAccess does nothing, so the Android one is put in its place.
jest.mock('./headsetAccess', () => jest.requireActual('./headsetAccess.android'));

test('a headset is asked for once, also where the microphone has long been allowed', async () => {
  jest.mocked(getRecordingPermissionsAsync).mockResolvedValue({ granted: true } as never);
  Object.defineProperty(Platform, 'Version', { get: () => 35 });
  jest.spyOn(PermissionsAndroid, 'check').mockResolvedValue(false);
  const ask = jest.spyOn(PermissionsAndroid, 'request').mockResolvedValue('denied');

  expect(await callAccess.microphone(false)).toBe('granted');
  expect(ask).not.toHaveBeenCalled();
  // The home and the phone's call screen want it at the same time.
  await Promise.all([callAccess.microphone(), callAccess.microphone()]);
  // One look came from the call that may not ask, and one from the two joined calls. The later
  // call is kept from asking again by the stored mark.
  expect(getRecordingPermissionsAsync).toHaveBeenCalledTimes(2);
  await callAccess.microphone();
  expect(ask.mock.calls).toEqual([[PermissionsAndroid.PERMISSIONS.BLUETOOTH_CONNECT]]);
});
