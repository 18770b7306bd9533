import { fetchBlob } from '../../../utils/files/fetchBlob';
import { forgetPlace } from '../../../utils/files/forgetPlace';
import type { NativeHandlers, PickedPicture } from '../nativeHandlers';
import { isPhoto, redrawnPhoto } from './redrawnPhoto';

/** The chosen file can't be written to: only what is changed is held beside it. */
const clearedFilm = async (file: PickedPicture): Promise<PickedPicture> => {
  const film = await fetchBlob(file.uri);
  let cleared = film;
  await forgetPlace({
    offset: 0,
    size: film.size,
    async readBytes(length) {
      const start = this.offset ?? 0;
      return new Uint8Array(await film.slice(start, start + length).arrayBuffer());
    },
    async writeBytes(bytes) {
      const start = this.offset ?? 0;
      const parts = [film.slice(0, start), new Uint8Array(bytes), film.slice(start + bytes.length)];
      cleared = new Blob(parts, { type: film.type });
    },
  });
  return cleared === film ? file : { ...file, uri: URL.createObjectURL(cleared) };
};

/** Photos and films don't say where they were taken. Other files go out as the doctor has chosen them. */
export const prepareFile: NativeHandlers['prepareFile'] = async (kind, file) => {
  if (file.mimeType?.startsWith('video/')) return clearedFilm(file);
  if (!isPhoto(kind, file)) return file;
  try {
    const photo = await redrawnPhoto(file);
    return { ...photo, size: (await fetchBlob(photo.uri)).size };
  } catch {
    // It may be gone with the page in which it was chosen.
    await fetchBlob(file.uri);
    // Some browsers can't read what iPhones make. Nobody would see it there; as a file it can be sent.
    throw new Error(`File type ${file.mimeType || 'unknown'} is not supported`);
  }
};
