import { logFailure } from '../logFailure';
import { checkStoragePermission } from './checkStoragePermission';
import { type PickedImage, toPickedImage } from './PickedImage';
import { pickPhotos } from './pickPhotos';
import { refusePhoto } from './refusePhoto';

const ACCEPTED = ['image/png', 'image/jpg', 'image/jpeg'];

/** One PNG or JPEG from the library. Nothing is called when the doctor picks none. */
export const showImagePicker = async (onPicked: (image: PickedImage) => void) => {
  if (!(await checkStoragePermission())) return;
  try {
    const [photo] = await pickPhotos();
    if (!photo) return;
    if (ACCEPTED.includes(photo.mimeType ?? '')) onPicked(await toPickedImage(photo, 'photo'));
    else refusePhoto();
  } catch (failure) {
    logFailure('No photo', failure);
    refusePhoto();
  }
};
