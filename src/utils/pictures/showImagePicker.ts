import { translate } from '../../i18n/i18n';
import { alert } from '../alert';
import { checkStoragePermission } from './checkStoragePermission';
import { type PickedImage, toPickedImage } from './PickedImage';
import { pickPhotos } from './pickPhotos';

const ACCEPTED = ['image/png', 'image/jpg', 'image/jpeg'];

/** One PNG or JPEG from the library. Nothing is called when the doctor picks none. */
export const showImagePicker = async (onPicked: (image: PickedImage) => void) => {
  if (!(await checkStoragePermission())) return;
  try {
    const [photo] = await pickPhotos();
    if (ACCEPTED.includes(photo.mimeType ?? '')) onPicked(await toPickedImage(photo, 'photo'));
    else alert(translate('common.remind'), translate('utils.alertImage'));
  } catch (failure) {
    console.warn('No photo:', (failure as Error).message);
  }
};
