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
    // Not every browser can read what phones make.
    return file;
  }
};
