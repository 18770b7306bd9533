/*
 * Mounts the bed scanner with a fake camera and checks that the first code goes to the `setQRCode`
 * of the route and the screen closes.
 */
import { act } from '@testing-library/react-native';
import { openScreen } from '../../testing/openScreen';
import RoomBedScanQR from './RoomBedScanQR';

type Camera = { onBarcodeScanned: (code: { data: string }) => void };
/**
 * Jest allows a mock factory to use outside variables whose names begin with `mock`.
 */
const mockCamera: { current?: Camera } = {};
jest.mock('expo-camera', () => ({
  useCameraPermissions: () => [mockAccess],
  CameraView: (camera: Camera) => {
    mockCamera.current = camera;
    return null;
  },
}));
const mockAccess = { granted: true };
jest.mock('../../platform/permissions/videoAccess', () => ({ videoAccess: {} }));

it('hands over the first code and closes', async () => {
  jest.useFakeTimers();
  const setQRCode = jest.fn();
  const { openRoute } = await openScreen(RoomBedScanQR, {}, { setQRCode });
  // Kept from before the first reading, so that the second one reaches the same handler even
  // though the screen has closed.
  const camera = mockCamera.current;
  const read = (data: string) => act(async () => camera?.onBarcodeScanned({ data }));
  await read('GIUONG-305-2');
  await act(() => jest.advanceTimersByTimeAsync(300));
  await read('GIUONG-305-3');
  expect(setQRCode.mock.calls).toEqual([['GIUONG-305-2']]);
  expect(openRoute()).toBe('Before');
});
