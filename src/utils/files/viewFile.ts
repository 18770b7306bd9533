import { File, Paths } from 'expo-file-system';
import { fetchFile } from './fetchFile';
import { getFileExtention } from './fileTypes';
import { openUrl } from './openUrl';

/**
 * Loads a file and shows it in the phone's viewer; what that can't show opens by its address in the
 * browser. `isKept` leaves the file in the app's folder, where the doctor finds it again.
 */
export const viewFile = async (url: string, name: string, isKept = false) => {
  const file = await fetchFile(url, name, isKept ? 'document' : 'cache');
  // Android knows no type, and so no viewer, by a name with blanks or accents.
  const { type } = new File(Paths.cache, `file.${getFileExtention(name)}`);
  file.preview({ mimeType: type }).catch(() => openUrl(url).catch(() => {}));
};
