/*
 * Asks for camera permission when mounted and shows the live picture only once it is granted,
 * passing on the text of each QR code read.
 */
import { CameraView, useCameraPermissions } from 'expo-camera';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import type { QrCameraProps } from './qrCameraProps';

/** What the camera sees, filling its parent. */
export const QrCamera = ({ onRead, onRefused }: QrCameraProps) => {
  const [access] = useCameraPermissions({ request: true });
  const refuse = useEffectEvent(onRefused);

  useEffect(() => {
    // `access` is null until the permission state is known, so only a definite refusal is
    // reported.
    if (access && !access.granted) refuse();
  }, [access]);

  return access?.granted ? (
    <CameraView
      barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
      flash="auto"
      onBarcodeScanned={({ data }) => onRead(data)}
      onMountError={onRefused}
      style={StyleSheet.absoluteFill}
    />
  ) : null;
};
