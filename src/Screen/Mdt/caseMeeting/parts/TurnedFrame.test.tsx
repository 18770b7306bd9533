/*
 * Mounts and unmounts TurnedFrame once as iOS and once as Android, and compares which orientation
 * locks were asked for.
 */
import { render } from '@testing-library/react-native';
import { lockAsync, OrientationLock } from 'expo-screen-orientation';
import { Platform, Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { TurnedFrame } from './TurnedFrame';

// Only lockAsync is replaced; OrientationLock stays real, so the expected values are the library's
// own.
jest.mock('expo-screen-orientation', () => ({
  ...jest.requireActual('expo-screen-orientation'),
  lockAsync: jest.fn(async () => {}),
}));

/**
 * Each call has one argument, so flattening gives the locks in the order they were asked for.
 */
const locks = () => jest.mocked(lockAsync).mock.calls.flat();

test('Android, where videos stay upright in a turned view, turns its screen instead', () => {
  const frame = { x: 0, y: 0, width: 390, height: 844 };
  const insets = { top: 47, left: 0, right: 0, bottom: 34 };
  const room = (
    <SafeAreaProvider initialMetrics={{ frame, insets }}>
      <TurnedFrame>
        <Text>Hội chẩn</Text>
      </TurnedFrame>
    </SafeAreaProvider>
  );
  // iOS goes first because the calls add up over the test: its empty list is the start for
  // Android.
  Platform.OS = 'ios';
  render(room).unmount();
  expect(locks()).toEqual([]);

  Platform.OS = 'android';
  const { unmount } = render(room);
  expect(locks()).toEqual([OrientationLock.LANDSCAPE]);
  unmount();
  expect(locks()).toEqual([OrientationLock.LANDSCAPE, OrientationLock.PORTRAIT_UP]);
});
