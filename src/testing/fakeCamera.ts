import { act } from '@testing-library/react-native';

// Stands in for expo-camera, by jest.mock.

type Camera = { onBarcodeScanned: (code: { data: string }) => void };

let open: Camera | undefined;
const access = { granted: true };

export const useCameraPermissions = () => [access];

export const CameraView = (camera: Camera) => {
  open = camera;
  return null;
};

/** One picture of a code */
export const showCode = (data: string) => act(async () => open?.onBarcodeScanned({ data }));
