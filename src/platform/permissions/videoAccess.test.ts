/*
 * Checks that a stored "blocked" doesn't keep videoAccess from asking, since the doctor may have
 * changed the phone's settings meanwhile.
 */
import { getRecordingPermissionsAsync, requestRecordingPermissionsAsync } from 'expo-audio';
import { getCameraPermissionsAsync, requestCameraPermissionsAsync } from 'expo-image-picker';
import { callAccess } from './callAccess';
import { videoAccess } from './videoAccess';

jest.mock('expo-audio', () => ({
  getRecordingPermissionsAsync: jest.fn(),
  requestRecordingPermissionsAsync: jest.fn(),
}));
jest.mock('expo-image-picker');

test('whoever has blocked his devices, and then lets Android ask each time, is asked', async () => {
  const blocked = { granted: false, canAskAgain: false } as never;
  const allowed = { granted: true, canAskAgain: true } as never;
  // These two keep answering "blocked" to the end, so the granted result can only come from the
  // requests mocked below.
  jest.mocked(getRecordingPermissionsAsync).mockResolvedValue(blocked);
  jest.mocked(getCameraPermissionsAsync).mockResolvedValue(blocked);
  // Without leave to ask, the stored answer counts: not granted and not to be asked again means
  // "blocked".
  expect(await callAccess.microphone(false)).toBe('blocked');
  jest.mocked(requestRecordingPermissionsAsync).mockResolvedValue(allowed);
  jest.mocked(requestCameraPermissionsAsync).mockResolvedValue(allowed);
  expect(await videoAccess.request()).toEqual({ camera: 'granted', microphone: 'granted' });
});
