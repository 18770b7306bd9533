import { UIImagePickerPreferredAssetRepresentationMode } from 'expo-image-picker';
import { backEnd } from '../../api/backEnd';
import type { CircleTopicMedia } from '../../api/records/forum';
import { photoLibrary } from '../../chat-kit/base/device/photoLibrary';
import { useKept } from '../../session/useKept';
import { fileInfo } from '../../utils/files/fileInfo';
import { MAX_FILE_SIZE, refuseSize } from '../../utils/files/fileLimits';
import { getFileExtention } from '../../utils/files/fileTypes';
import { formDataOf } from '../../utils/files/formData';
import { preparing } from '../../utils/files/preparing';
import { chooseImageFromCamera } from '../../utils/pictures/chooseImageFromCamera';
import { type PickedPhoto, pickPhotos } from '../../utils/pictures/pickPhotos';
import { refusePhoto } from '../../utils/pictures/refusePhoto';
import { resizePhoto } from '../../utils/pictures/resizePhoto';
import { withoutTraces } from './films/withoutTraces';
import { filmName, isFilm } from './records';

/** A photo or film of the phone, under a name that doesn't tell whose it is */
type PickedMedia = {
  uri: string;
  name: string;
  type: string;
  /**
   * `uri` is the original in the phone's library. It can be shown, but is converted before the
   * upload.
   */
  isInLibrary?: boolean;
};

/** As it is stored already, or still to be uploaded */
export type Media = CircleTopicMedia | PickedMedia;

export const addressOf = (media: Media) => ('uri' in media ? media.uri : media.file_url);

export const isFilmFirst = ([first]: Media[]) =>
  !!first && isFilm('uri' in first ? first.name : first.file_url);

/** Saves the photo anew, which removes the place, time and camera from it. */
const toMedia = async ({ uri }: Pick<PickedPhoto, 'uri'>): Promise<PickedMedia> => {
  const photo = await resizePhoto(uri);
  return { uri: photo.uri, name: photo.name, type: 'image/jpeg' };
};

export const fromLibrary = ({ uri, name }: Pick<PickedMedia, 'uri' | 'name'>): PickedMedia => ({
  uri,
  name,
  type: 'image/jpeg',
  isInLibrary: true,
});

/** Of the phone's library, which tells the size of no photo. What can't be read now may pass. */
export const isTooLarge = async ({ uri }: Pick<PickedMedia, 'uri'>) => {
  try {
    const original = await photoLibrary.getLocalAssetUri(uri);
    return (await fileInfo(original.replace(/#.*/, ''))).size > MAX_FILE_SIZE;
  } catch {
    return false;
  }
};

/** Those above `largest` bytes or no photos are left out, and the doctor hears of it. */
export const pickForumPhotos = async (
  allowsMultipleSelection: boolean,
  largest = Number.POSITIVE_INFINITY,
) => {
  const picked = await preparing(pickPhotos({ allowsMultipleSelection })).catch(() => {
    refusePhoto();
    return [];
  });
  const fitting = picked.filter(({ fileSize = 0 }) => fileSize <= largest);
  if (fitting.length < picked.length) refuseSize('utils.alertLargeImage');
  const photos = await Promise.allSettled(fitting.map(toMedia));
  if (photos.some(({ status }) => status === 'rejected')) refusePhoto();
  return photos.flatMap((photo) => (photo.status === 'fulfilled' ? [photo.value] : []));
};

/** Empty if the doctor takes no photo. If the camera isn't allowed, he has already been told. */
export const takePhoto = async (): Promise<PickedMedia[]> => {
  const photo = await chooseImageFromCamera().catch(() => undefined);
  return photo ? [{ uri: photo.path, name: photo.filename, type: photo.mime }] : [];
};

export const pickFilm = async (): Promise<PickedMedia[]> => {
  const [film] = await preparing(
    pickPhotos({
      mediaTypes: 'videos',
      // Converting a film takes an iPhone minutes.
      preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Current,
    }),
  ).catch(() => []);
  if (!film) return [];
  const { name, size, ...info } = await fileInfo(film.uri);
  if (size > MAX_FILE_SIZE) {
    refuseSize('utils.alertLargeVideo');
    return [];
  }
  const type = film.mimeType ?? info.type;
  const uri = await preparing(withoutTraces(film.uri));
  return uri ? [{ uri, name: filmName(film.fileName ?? name, type), type }] : [];
};

const upload = async (picked: PickedMedia, place: number): Promise<CircleTopicMedia> => {
  const file = picked.isInLibrary ? await toMedia(picked) : picked;
  const name = `${Date.now()}${place}.${getFileExtention(file.name)}`;
  const form = await formDataOf([
    ['file', { ...file, name }],
    ['FolderTarget', 'circle-qa'],
    ['IdTarget', '0'],
  ]);
  const { fileUrl } = await backEnd().uploadFile(form);
  if (!fileUrl) throw new Error('The upload has no address');
  return { file_url: fileUrl, title: '', type: isFilm(fileUrl) ? 2 : 1 };
};

/**
 * Uploads what isn't stored yet, and keeps the order. The addresses are kept with the form's
 * `draft`, so that another try uploads nothing twice, not even after an expired session.
 */
export const useForumUploads = (draft: string) => {
  const uploads = useKept<{ picked: PickedMedia; stored: CircleTopicMedia }[]>(`${draft}/uploads`);
  const known = () => uploads.read() ?? [];

  const store = async (media: Media, place: number) => {
    if (!('uri' in media)) return media;
    const earlier = known().find(({ picked }) => picked.uri === media.uri);
    if (earlier) return earlier.stored;
    const stored = await upload(media, place);
    uploads.write([...known(), { picked: media, stored }]);
    return stored;
  };

  return {
    uploaded: (media: Media[]) => Promise.all(media.map(store)),
    /**
     * If the answer to a save got lost, the stored record may contain files of this form. This
     * gives them back as the doctor picked them, so that they don't look like somebody else's
     * change.
     */
    asPicked: (media: Media) =>
      known().find(({ stored }) => stored.file_url === addressOf(media))?.picked ?? media,
  };
};
