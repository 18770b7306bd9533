import type { OwnScreen } from '../../../navigation/useOwnScreen';
import { downloadAndOpenFile } from '../../../utils/files/downloadAndOpenFile';
import { endingOf, isImage, isPdf } from '../../../utils/files/fileTypes';

type File = {
  url: string;
  title?: string;
  /** Whose it is */
  patient?: string;
  /** Tells its kind where the address doesn't. */
  fileName?: string;
  /** A picture, from its viewer */
  canDownload?: boolean;
};

/**
 * Shows pictures and PDF documents in the app and others in the phone's viewer, for which they are
 * downloaded first. Without `setIsDownloading` those stay closed.
 */
export const openFile = (
  { navigate, isInFront }: Pick<OwnScreen, 'navigate' | 'isInFront'>,
  { url, title, patient, fileName = url, canDownload }: File,
  setIsDownloading?: (isDownloading: boolean) => void,
) => {
  if (isImage(fileName)) navigate('ImageViewer', { title, url, patient, canDownload });
  else if (isPdf(fileName)) navigate('PDFViewer', { title, url, patient });
  else if (url && setIsDownloading) {
    setIsDownloading(true);
    downloadAndOpenFile(url, () => setIsDownloading(false), {
      name: title,
      ending: endingOf(fileName),
      patient,
      isAwaited: isInFront,
    });
  }
};
