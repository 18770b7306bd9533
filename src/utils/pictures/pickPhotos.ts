import {
  type ImagePickerAsset,
  type ImagePickerOptions,
  type ImagePickerResult,
  launchImageLibraryAsync,
} from 'expo-image-picker';

export type Photo = ImagePickerAsset;

/** The photos of a picker's answer; a cancel counts as a failure. */
export const photosOf = ({ assets }: ImagePickerResult): [Photo, ...Photo[]] => {
  const [first, ...others] = assets ?? [];
  if (!first) throw new Error('No photo was picked');
  return [first, ...others];
};

/** Opens the phone's photo library. */
export const pickPhotos = async (options?: ImagePickerOptions) =>
  photosOf(await launchImageLibraryAsync({ mediaTypes: 'images', ...options }));
