import { fileInfo } from '../../files/fileInfo';
import { logFailure } from '../../logFailure';
import { type PickedImage, toPickedImage } from '../PickedImage';
import { pickPhotos } from '../pickPhotos';
import { refusePhoto } from '../refusePhoto';
import { resizePhoto } from '../resizePhoto';
import { checkStoragePermission } from './checkStoragePermission';

// For the contract alone: no screen picks photos in these ways.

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

type UploadFileRecord = {
  type: string;
  name: string;
  size: number;
  uri: string;
  completed: 0;
};

type PickedFile = string | { uri: string } | { path: string };

const addressOf = (file: PickedFile) => {
  if (typeof file === 'string') return file;
  return 'uri' in file ? file.uri : file.path;
};

/** The record of a picked file for the cloud; photos are made smaller on the way. */
export const convertFileUpload = async (
  kind: string,
  file: PickedFile,
  compress = true,
): Promise<UploadFileRecord> => {
  const picked = addressOf(file);
  const uri = kind === 'photos' && compress ? (await resizePhoto(picked)).uri : picked;
  return { ...(await fileInfo(uri)), uri, completed: 0 };
};
