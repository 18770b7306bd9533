import type { OwnScreen } from '../../../navigation/useOwnScreen';
import { downloadAndOpenFile } from '../../../utils/files/downloadAndOpenFile';
import { getFileExtention, isImage, isPdf } from '../../../utils/files/fileTypes';
import { endingOf } from '../../../utils/files/remoteFileName';

type File = {
  url: string;
  title?: string;
  /** Whose it is */
  patient?: string;
  /** Where the address doesn't tell it */
  ending?: string;
  /** A picture, from its viewer */
  canDownload?: boolean;
};

/**
 * Shows pictures and PDF documents in the app and others in the phone's viewer, for which they are
 * downloaded first. Without `setIsDownloading` those stay closed.
 */
export const openFile = (
  { navigate, isInFront }: Pick<OwnScreen, 'navigate' | 'isInFront'>,
  { url, title, patient, ending = endingOf(url), canDownload }: File,
  setIsDownloading?: (isDownloading: boolean) => void,
) => {
  // A link that soon expires has a signature behind the file's name.
  const name = `.${ending}`;
  if (isImage(name)) navigate('ImageViewer', { title, url, patient, canDownload });
  else if (isPdf(name)) navigate('PDFViewer', { title, url, patient });
  else if (getFileExtention(url) && setIsDownloading) {
    setIsDownloading(true);
    downloadAndOpenFile(url, () => setIsDownloading(false), {
      name: title,
      ending,
      patient,
      isAwaited: isInFront,
    });
  }
};
