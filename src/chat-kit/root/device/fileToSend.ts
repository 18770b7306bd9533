import { File } from 'expo-file-system';
import { resizePhoto } from '../../../utils/pictures/resizePhoto';
import type { NativeHandlers } from '../nativeHandlers';
import { photoLibrary } from './photoLibrary';

/** Larger ones of some phones would take more memory than there is. */
const LARGEST = { maxWidth: 4096, maxHeight: 4096 };

/** Drawn, not taken: what moves or is see-through would be lost. */
const DRAWN = /^image\/(gif|png|webp)$/;

/**
 * Photos become JPEG, which everybody can see, without the place where they were taken. Films and
 * drawings of the library are fetched from it.
 */
export const fileToSend: NativeHandlers['fileToSend'] = async (kind, chosen) => {
  const { isInLibrary, ...file } = chosen;
  if (kind === 'image' && !DRAWN.test(file.mimeType ?? '')) {
    const { uri, width, height } = await resizePhoto(file.uri, LARGEST);
    const name = `${file.name.replace(/\.\w+$/, '')}.jpg`;
    return { ...file, uri, width, height, name, mimeType: 'image/jpeg', size: new File(uri).size };
  }
  if (!isInLibrary) return file;
  const uri = await photoLibrary.getLocalAssetUri(file.uri);
  return { ...file, uri, size: new File(uri).size };
};
