import { getRecordingPermissionsAsync, requestRecordingPermissionsAsync } from 'expo-audio';
import { getCameraPermissionsAsync, requestCameraPermissionsAsync } from 'expo-image-picker';
import { callAccess } from './callAccess';
import { videoAccess } from './videoAccess';

const { PermissionsAndroid, Platform } =
  jest.requireActual<typeof import('react-native')>('react-native');

jest.mock('expo-audio', () => ({
  getRecordingPermissionsAsync: jest.fn(),
  requestRecordingPermissionsAsync: jest.fn(),
}));
jest.mock('expo-image-picker');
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
  expect(getRecordingPermissionsAsync).toHaveBeenCalledTimes(2);
  await callAccess.microphone();
  expect(ask.mock.calls).toEqual([[PermissionsAndroid.PERMISSIONS.BLUETOOTH_CONNECT]]);
});

test('whoever has blocked his devices, and then lets Android ask each time, is asked', async () => {
  const blocked = { granted: false, canAskAgain: false } as never;
  const allowed = { granted: true, canAskAgain: true } as never;
  jest.mocked(getRecordingPermissionsAsync).mockResolvedValue(blocked);
  jest.mocked(getCameraPermissionsAsync).mockResolvedValue(blocked);
  expect(await callAccess.microphone(false)).toBe('blocked');
  jest.mocked(requestRecordingPermissionsAsync).mockResolvedValue(allowed);
  jest.mocked(requestCameraPermissionsAsync).mockResolvedValue(allowed);
  expect(await videoAccess.request()).toEqual({ camera: 'granted', microphone: 'granted' });
});
