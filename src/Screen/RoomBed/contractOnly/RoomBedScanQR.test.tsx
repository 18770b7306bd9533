/*
 * Checks that the scan screen passes on one code only: the first is shown, time passes, a second
 * is shown, and by then the screen must have closed.
 */
import { act } from '@testing-library/react-native';
import { showCode } from '../../../testing/fakeCamera';
import { openScreen } from '../../../testing/openScreen';
import RoomBedScanQR from './RoomBedScanQR';

jest.mock('expo-camera', () => jest.requireActual('../../../testing/fakeCamera'));
// Replaces the permission module, so that the test needs no device.
jest.mock('../../../platform/permissions/videoAccess', () => ({ videoAccess: {} }));

it('hands over the first code and closes', async () => {
  jest.useFakeTimers();
  const setQRCode = jest.fn();
  const { openRoute } = await openScreen(RoomBedScanQR, {}, { setQRCode });
  await showCode('GIUONG-305-2');
  await act(() => jest.advanceTimersByTimeAsync(300));
  await showCode('GIUONG-305-3');
  // Compares the whole list of calls, so a second call would fail the test too.
  expect(setQRCode.mock.calls).toEqual([['GIUONG-305-2']]);
  expect(openRoute()).toBe('Before');
});
