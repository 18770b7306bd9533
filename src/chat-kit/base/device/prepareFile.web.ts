import { fetchBlob } from '../../../utils/files/fetchBlob';
import type { NativeHandlers } from '../nativeHandlers';
import { isPhoto, redrawnPhoto } from './redrawnPhoto';

/** Photos don't say where they were taken. Other files go out as the doctor has chosen them. */
export const prepareFile: NativeHandlers['prepareFile'] = async (kind, file) => {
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
