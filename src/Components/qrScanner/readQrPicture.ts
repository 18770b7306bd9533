import { scanFromURLAsync } from 'expo-camera';

/** The text of the QR code in a picture file, or nothing. */
export const readQrPicture = async (uri: string) => {
  const [code] = await scanFromURLAsync(uri, ['qr']);
  return code?.data;
};
