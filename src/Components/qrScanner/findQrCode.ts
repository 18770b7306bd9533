/// <reference types="expo/types/metro-require" />
import { BarcodeDetector, setZXingModuleOverrides } from 'barcode-detector/ponyfill';

const decoder: string = require('zxing-wasm/reader/zxing_reader.wasm');

let detector: BarcodeDetector | undefined;

/** Left to itself, the package would fetch its decoder from a server of others. */
const load = async () => {
  const reply = await fetch(decoder);
  if (!reply.ok) throw new Error('No decoder');
  setZXingModuleOverrides({ wasmBinary: await reply.arrayBuffer() });
  return new BarcodeDetector({ formats: ['qr_code'] });
};

/** For browsers: the text of a QR code in a picture, or nothing. */
export const findQrCode = async (picture: HTMLVideoElement | Blob) => {
  detector ??= await load();
  const [code] = await detector.detect(picture);
  return code?.rawValue;
};
