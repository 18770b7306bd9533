/*
 * Scales a picture to the given size and saves it as a JPEG. If a step fails, the caller gets the
 * original address back instead of an error.
 */
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { logFailure } from '../../../utils/logFailure';
import type { NativeHandlers } from '../nativeHandlers';

export const compressImage: NativeHandlers['compressImage'] = async ({
  uri,
  width,
  height,
  compressImageQuality = 1,
}) => {
  try {
    const image = await ImageManipulator.manipulate(uri).resize({ width, height }).renderAsync();
    // Keeps the quality within 0 and 1: 1.4 becomes 1.
    const compress = Math.min(Math.max(compressImageQuality, 0), 1);
    return (await image.saveAsync({ format: SaveFormat.JPEG, compress })).uri;
  } catch (failure) {
    logFailure('The picture stays as it is', failure);
    return uri;
  }
};
