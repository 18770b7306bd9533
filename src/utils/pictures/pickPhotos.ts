import {
  type ImagePickerAsset,
  type ImagePickerOptions,
  launchImageLibraryAsync,
} from 'expo-image-picker';

export type Photo = ImagePickerAsset;

/** Opens the phone's photo library. Gives no photo when the doctor picks none. */
export const pickPhotos = async (options?: ImagePickerOptions): Promise<Photo[]> =>
  (await launchImageLibraryAsync({ mediaTypes: 'images', ...options })).assets ?? [];
