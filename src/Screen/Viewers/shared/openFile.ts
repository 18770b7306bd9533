import type { OwnScreen } from '../../../navigation/useOwnScreen';
import { downloadAndOpenFile } from '../../../utils/files/downloadAndOpenFile';
import { getFileExtention, isImage, isPdf } from '../../../utils/files/fileTypes';

type File = { url: string; title?: string };

/**
 * Shows pictures and PDF documents in the app and others in the phone's viewer, for which they are
 * downloaded first. Without `setIsDownloading` those stay closed.
 */
export const openFile = (
  { navigate }: Pick<OwnScreen, 'navigate'>,
  { url, title }: File,
  setIsDownloading?: (isDownloading: boolean) => void,
) => {
  if (isImage(url)) navigate('ImageViewer', { title, url });
  else if (isPdf(url)) navigate('PDFViewer', { title, url });
  else if (getFileExtention(url) && setIsDownloading) {
    setIsDownloading(true);
    downloadAndOpenFile(url, () => setIsDownloading(false), title);
  }
};
