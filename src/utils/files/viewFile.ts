import { File, Paths } from 'expo-file-system';
import { isIOS } from '../platform';
import { checkWritePermisson } from './checkWritePermisson';
import { fetchFile } from './fetchFile';
import { getFileExtention } from './fileTypes';
import { openUrl } from './openUrl';
import { saveFile } from './saveFile';
import type { ViewOptions } from './viewOptions';

/**
 * Loads a file and shows it in the phone's viewer; what that can't show opens by its address in the
 * browser. It goes at the sign-out, unless the doctor saves it: `isKept`. Once he is elsewhere it stays
 * closed: he would take it for the paper of whoever is before him by then.
 */
export const viewFile = async (
  url: string,
  name: string,
  { isKept, isAwaited = () => true }: ViewOptions = {},
) => {
  // An iPhone shows the app's folder to the doctor, where Android has one for all downloads.
  const folder = isKept && isIOS() ? 'document' : 'cache';
  const file = await fetchFile(url, name, folder);
  if (isKept && !isIOS() && (await checkWritePermisson())) await saveFile(url, name);
  if (!isAwaited()) {
    // After a sign-out it would stay on the phone.
    if (folder === 'cache') file.delete();
    return;
  }
  // Android knows no type, and so no viewer, by a name with blanks or accents.
  const { type } = new File(Paths.cache, `file.${getFileExtention(name)}`);
  file.preview({ mimeType: type }).catch(() => openUrl(url).catch(() => {}));
};
