import {
  type ImagePickerAsset,
  type ImagePickerOptions,
  launchImageLibraryAsync,
  UIImagePickerPreferredAssetRepresentationMode,
} from 'expo-image-picker';
import { Platform } from 'react-native';
import { openOverApp } from '../layers';
import { plausibleLength } from '../plausible';

/** The length of a film in seconds, where it is known */
export type PickedPhoto = ImagePickerAsset & { duration?: number };

/** Phones tell milliseconds, a browser seconds, and nothing useful of a film it has recorded itself. */
const inSeconds = (duration?: number | null) =>
  plausibleLength((duration ?? 0) / (Platform.OS === 'web' ? 1 : 1000));

/** Opens the phone's photo library. Gives no photo when the doctor picks none. */
export const pickPhotos = async (options?: ImagePickerOptions): Promise<PickedPhoto[]> => {
  const { assets } = await openOverApp(() =>
    launchImageLibraryAsync({
      mediaTypes: 'images',
      // Otherwise an iPhone gives its own photos as HEIC, which not every form takes.
      preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
      ...options,
    }),
  );
  return (assets ?? []).map((asset) => ({ ...asset, duration: inSeconds(asset.duration) }));
};
