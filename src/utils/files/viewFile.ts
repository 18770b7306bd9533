import { fetchFile } from './fetchFile';
import { openUrl } from './openUrl';

/**
 * Loads a file and shows it in the phone's viewer; what that can't show opens by its address in the
 * browser. `isKept` leaves the file in the app's folder, where the doctor finds it again.
 */
export const viewFile = async (url: string, name: string, isKept = false) => {
  const file = await fetchFile(url, name, isKept ? 'document' : 'cache');
  file.preview().catch(() => openUrl(url).catch(() => {}));
};
