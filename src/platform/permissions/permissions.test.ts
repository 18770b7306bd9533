/*
 * Checks what the doctor sees and where he is led when a permission is missing, first for calls on
 * Android, then for pictures. The answers of the phone are mocked, and the tests press the buttons
 * of the mocked alert themselves.
 */
import {
  getMediaLibraryPermissionsAsync,
  requestMediaLibraryPermissionsAsync,
} from 'expo-image-picker';
import { Linking, Platform } from 'react-native';
import { alert } from '../../utils/alert';
import { checkStoragePermission } from '../../utils/pictures/contractOnly/checkStoragePermission';
import { callAccess } from './callAccess';
import { checkAndroidPermissionOnTop } from './checkAndroidPermissionOnTop';

jest.mock('../../utils/alert');
jest.mock('expo-image-picker');
jest.mock('./callAccess', () => ({
  callAccess: {
    microphone: jest.fn(),
    phone: jest.fn(),
    isOverlayPermissionGranted: jest.fn(),
    requestPermissionOverlay: jest.fn(),
  },
}));

const shown = jest.mocked(alert);
/**
 * Presses the last button of the first alert, the one that agrees. The press also ends the
 * question: until then checkAndroidPermissionOnTop holds back any further one, in later tests too.
 */
const pressLast = async () => shown.mock.calls[0]?.[2]?.at(-1)?.onPress?.();
const access = jest.mocked(callAccess);
const openSettings = jest.spyOn(Linking, 'openSettings').mockResolvedValue();

describe('a call on Android', () => {
  const onGranted = jest.fn();

  const check = async (
    microphone: 'granted' | 'blocked',
    phone: 'blocked' | 'unavailable',
    overlay: boolean,
  ) => {
    Platform.OS = 'android';
    access.microphone.mockResolvedValue(microphone);
    access.phone.mockResolvedValue(phone);
    access.isOverlayPermissionGranted.mockResolvedValue(overlay);
    await checkAndroidPermissionOnTop(onGranted);
  };

  // With both blocked, the text must be about the microphone, as it is checked first. The real
  // callAccess.phone answers "unavailable", which is no refusal, so the second row needs the mock.
  test.each([
    ['blocked', 'blocked', /Micro phone/],
    ['granted', 'blocked', /Nhật ký cuộc gọi/],
  ] as const)(
    'with the microphone %s and the phone %s leads to the settings',
    async (microphone, phone, text) => {
      await check(microphone, phone, false);
      // Back in the app, where the question still stands
      await check(microphone, phone, false);
      expect(shown).toHaveBeenCalledTimes(1);
      expect(shown.mock.calls[0]?.[1]).toMatch(text);
      await pressLast();
      expect(openSettings).toHaveBeenCalled();
      expect(onGranted).not.toHaveBeenCalled();
    },
  );

  test('asks to lie over other apps, then goes on', async () => {
    await check('granted', 'unavailable', false);
    await pressLast();
    expect(access.requestPermissionOverlay).toHaveBeenCalled();
    expect(onGranted).not.toHaveBeenCalled();

    // Agreeing opens the phone's setting but doesn't go on by itself. It takes a new check, now
    // with the overlay allowed, to reach onGranted.
    await check('granted', 'unavailable', true);
    expect(onGranted).toHaveBeenCalledTimes(1);
  });
});

describe('pictures', () => {
  const answer = (granted: boolean, canAskAgain = true) =>
    ({ granted, canAskAgain }) as Awaited<ReturnType<typeof getMediaLibraryPermissionsAsync>>;
  const known = jest.mocked(getMediaLibraryPermissionsAsync);
  const asked = jest.mocked(requestMediaLibraryPermissionsAsync);

  test('on iOS the right to add some is enough', async () => {
    Platform.OS = 'ios';
    // Grants only the right to add, so the check passes only if it asks for that one.
    known.mockImplementation(async (onlyToAdd) => answer(!!onlyToAdd));
    expect(await checkStoragePermission()).toBe(true);
    expect(asked).not.toHaveBeenCalled();
  });

  test('refused once, refused for good, or out of reach', async () => {
    Platform.OS = 'android';
    // A refusal that can still be asked again gives false without an alert. A final one gives
    // undefined and an alert whose first button opens the settings, and a failing request gives
    // false with a second alert.
    asked.mockResolvedValueOnce(answer(false));
    expect(await checkStoragePermission()).toBe(false);
    expect(shown).not.toHaveBeenCalled();

    asked.mockResolvedValueOnce(answer(false, false));
    expect(await checkStoragePermission()).toBeUndefined();
    shown.mock.calls[0]?.[2]?.[0]?.onPress?.();
    expect(openSettings).toHaveBeenCalled();

    asked.mockRejectedValueOnce(new Error('no such module'));
    expect(await checkStoragePermission()).toBe(false);
    expect(shown).toHaveBeenCalledTimes(2);
  });
});
