import { UIImagePickerPreferredAssetRepresentationMode } from 'expo-image-picker';
import mime from 'mime/lite';
import { Linking } from 'react-native';
import { translate } from '../../i18n/i18n';
import type { ChatAppSettings } from '../../platform/chat/records';
import { alert } from '../../utils/alert';
import { fileName } from '../../utils/fileName';
import { pickPhotos } from '../../utils/pictures/pickPhotos';
import { refusePhoto } from '../../utils/pictures/refusePhoto';
import { showAlert } from '../../utils/showAlert';
import { type LibraryAsset, nativeHandlers, type PickedFile } from '../root/nativeHandlers';
import { kitText } from '../texts/kitText';
import type { Composer } from './Composer';
import type { PickedPicture } from './uploadRecords';

const MAX_NUMBER_OF_FILES = 10;
const MAX_FILE_SIZE_TO_UPLOAD_IN_MB = 100;

/** How many more the message takes; says so when it takes none. */
const roomIn = ({ store }: Composer) => {
  const room = MAX_NUMBER_OF_FILES - store.getState().uploads.length;
  if (room <= 0) alert(translate('common.alert'), 'Maximum number of files reached');
  return room;
};

const isSmallEnough = (picked: PickedFile[]) => {
  const bytes = picked.reduce((sum, { size = 0 }) => sum + size, 0);
  const isSmall = bytes / 1_048_576 <= MAX_FILE_SIZE_TO_UPLOAD_IN_MB;
  const text =
    'Maximum file size upload limit reached. Please upload a file below {{MAX_FILE_SIZE_TO_UPLOAD_IN_MB}} MB.';
  if (!isSmall) alert(translate('common.alert'), kitText(text, { MAX_FILE_SIZE_TO_UPLOAD_IN_MB }));
  return isSmall;
};

type Settings = ChatAppSettings | null;

/** Pictures and films of the phone */
export const pickPictures = async (composer: Composer, settings: Settings) => {
  const room = roomIn(composer);
  if (room <= 0) return;
  const photos = await pickPhotos({
    mediaTypes: ['images', 'videos'],
    allowsMultipleSelection: true,
    selectionLimit: room,
    preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
  }).catch(() => {
    refusePhoto();
    return [];
  });
  const picked = photos.slice(0, room).map(({ type, uri, width, height, ...photo }) => ({
    ...{ uri, width, height, mimeType: photo.mimeType, size: photo.fileSize },
    name: photo.fileName ?? fileName(uri, 'jpg'),
    duration: photo.duration ? photo.duration / 1000 : undefined,
    isFilm: type === 'video',
  }));
  if (!isSmallEnough(picked)) return;
  for (const { isFilm, ...file } of picked)
    if (isFilm) composer.uploads.uploadNewFile(file, settings);
    else composer.uploads.uploadNewImage(file satisfies PickedPicture, settings);
};

/** One of the photos and films that the phone lists */
export const takeFromLibrary = (asset: LibraryAsset, composer: Composer, settings: Settings) => {
  const { uri, name, size, duration, height, width, type } = asset;
  const mimeType = mime.getType(name) ?? undefined;
  const file = { uri, name, size, mimeType };
  if (roomIn(composer) <= 0 || !isSmallEnough([file])) return;
  if (type.includes('video')) composer.uploads.uploadNewFile({ ...file, duration }, settings);
  else composer.uploads.uploadNewImage({ ...file, height, width }, settings);
};

export const takePicture = async (composer: Composer, settings: Settings) => {
  if (roomIn(composer) <= 0) return;
  const photo = await nativeHandlers.takePhoto({});
  if (photo.cancelled) {
    if (photo.askToOpenSettings) askForCamera();
    return;
  }
  const { uri, height, width } = photo;
  const file = { uri, height, width, name: fileName(uri, 'jpg'), mimeType: 'image/jpeg' };
  composer.uploads.uploadNewImage(file, settings);
};

const askForCamera = () =>
  alert(
    kitText('Allow camera access in device settings'),
    kitText('Device camera is used to take photos or videos.'),
    [
      { text: kitText('Cancel'), style: 'cancel' },
      { text: kitText('Open Settings'), onPress: () => void Linking.openSettings() },
    ],
  );

export const pickFile = async (composer: Composer, settings: Settings) => {
  const maxNumberOfFiles = roomIn(composer);
  if (maxNumberOfFiles <= 0) return;
  try {
    const { assets = [] } = (await nativeHandlers.pickDocument?.({ maxNumberOfFiles })) ?? {};
    if (!isSmallEnough(assets)) return;
    for (const file of assets) composer.uploads.uploadNewFile(file, settings);
  } catch (failure) {
    console.warn('No file:', (failure as Error).message);
    showAlert('utils.alertDocument');
  }
};
