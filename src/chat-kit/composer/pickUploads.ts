/*
 * Takes pictures, films and documents from the pickers, the library or the camera of the phone and
 * hands them to the uploads of the composer. Except for the camera, each way first asks how much
 * room the message has left and stops if there is none. Pictures go to uploadNewImage, films and
 * documents to uploadNewFile.
 */
import mime from 'mime/lite';
import { Linking } from 'react-native';
import type { ChatAppSettings } from '../../platform/chat/records';
import { alert } from '../../utils/alert';
import { fileName } from '../../utils/files/fileName';
import { logFailure } from '../../utils/logFailure';
import { pickPhotos } from '../../utils/pictures/pickPhotos';
import { refusePhoto } from '../../utils/pictures/refusePhoto';
import { showAlert } from '../../utils/showAlert';
import {
  type LibraryAsset,
  nativeHandlers,
  type PickedFile,
  type PickedPicture,
} from '../base/nativeHandlers';
import { kitText } from '../texts/kitText';
import type { Composer } from './Composer';
import { isTooLarge, MAX_FILES, sayFull, sayTooLarge } from './fileLimits';

/** How many more the message takes; says so when it takes none. */
const roomIn = ({ store }: Composer) => {
  // May be zero or less, also because a photo from the camera is added without asking for room.
  // Callers stop then without a word, as the alert has been shown here.
  const room = MAX_FILES - store.getState().uploads.length;
  if (room <= 0) sayFull();
  return room;
};

/** As many as there is room for; not every picker of the system keeps to the limit. */
const fitting = <File extends PickedFile>(picked: File[], room: number) => {
  // With room for 3 and 5 picked, the alert is shown and the first 3 are kept.
  if (picked.length > room) sayFull();
  return picked.slice(0, room);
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
  }).catch(() => {
    // The empty list lets the rest run through without adding anything.
    refusePhoto();
    return [];
  });
  const picked = photos.map(({ type, uri, width, height, duration, ...photo }) => ({
    uri,
    width,
    height,
    duration,
    mimeType: photo.mimeType,
    size: photo.fileSize,
    name: photo.fileName ?? fileName(uri, 'jpg'),
    isFilm: type === 'video',
  }));
  // The mark isFilm only chooses the way and is taken out, so it doesn't get into the file record.
  for (const { isFilm, ...file } of fitting(picked, room))
    if (isFilm) composer.uploads.uploadNewFile(file, settings);
    else composer.uploads.uploadNewImage(file satisfies PickedPicture, settings);
};

/** One of the photos and films that the phone lists */
export const takeFromLibrary = (asset: LibraryAsset, composer: Composer, settings: Settings) => {
  const { uri, name, duration, height, width, type } = asset;
  // The asset's type here tells a film from a picture, but the MIME type has to come from the
  // ending of the name; an unknown ending leaves it undefined.
  const mimeType = mime.getType(name) ?? undefined;
  const file = { uri, name, mimeType, isInLibrary: true };
  if (roomIn(composer) <= 0) return;
  if (type.includes('video')) composer.uploads.uploadNewFile({ ...file, duration }, settings);
  else composer.uploads.uploadNewImage({ ...file, height, width }, settings);
};

/** What the doctor has before him he can always add, whatever else the message holds. */
export const takePicture = async (composer: Composer, settings: Settings) => {
  const { store } = composer;
  // Set for as long as the camera is open, and cleared before the result is looked at, so that a
  // cancelled photo clears it too.
  store.setState({ cameraSince: Date.now() });
  const photo = await nativeHandlers.takePhoto({});
  store.setState({ cameraSince: undefined });
  if (photo.cancelled) {
    // Cancelling by itself needs no answer; the way to the settings is offered only when the
    // handler asks for it.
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
    // The handler is optional: without it, or without assets in its answer, the list is empty and
    // nothing happens.
    const { assets = [] } = (await nativeHandlers.pickDocument?.({ maxNumberOfFiles })) ?? {};
    const files = fitting(assets, maxNumberOfFiles);
    // The sizes are added up and held against the limit together: two files of 60 MB are both
    // refused. A file without a known size counts as 0 here.
    if (isTooLarge(files.reduce((sum, { size = 0 }) => sum + size, 0))) sayTooLarge();
    else for (const file of files) composer.uploads.uploadNewFile(file, settings);
  } catch (failure) {
    logFailure('No file', failure);
    showAlert('utils.alertDocument');
  }
};
