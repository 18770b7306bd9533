import { File, Paths } from 'expo-file-system';
import { forgetPlace } from '../../../utils/files/forgetPlace';
import { newUUID } from '../../../utils/newUUID';
import { isIOS } from '../../../utils/platform';
import type { NativeHandlers } from '../nativeHandlers';
import { photoLibrary } from './photoLibrary';
import { isPhoto, redrawnPhoto } from './redrawnPhoto';

/** An iPhone lends its originals only for a while, and they aren't ours to change. */
const fetchOriginal = async (id: string) => {
  const original = new File((await photoLibrary.getLocalAssetUri(id)).replace(/#.*/, ''));
  if (!isIOS()) return original;
  const copy = new File(Paths.cache, `${newUUID()}${original.extension}`);
  await original.copy(copy);
  return copy;
};

/** Android has taken the place out already. */
const clearFilm = async (film: File) => {
  if (!isIOS()) return;
  const open = film.open();
  await forgetPlace(open).finally(() => open.close());
};

/**
 * Photos become JPEG, which everybody can see. Neither they nor films say where they were taken, and
 * what the phone's library has is fetched from it.
 */
export const prepareFile: NativeHandlers['prepareFile'] = async (kind, chosen) => {
  const { isInLibrary, ...file } = chosen;
  if (isPhoto(kind, file)) {
    const photo = await redrawnPhoto(file);
    return { ...photo, size: new File(photo.uri).size };
  }
  const isFilm = file.mimeType?.startsWith('video/');
  if (!isInLibrary && !isFilm) return file;
  const own = isInLibrary ? await fetchOriginal(file.uri) : new File(file.uri);
  if (isFilm) await clearFilm(own).catch(() => console.warn('The film stays as it is'));
  return { ...file, uri: own.uri, size: own.size };
};
