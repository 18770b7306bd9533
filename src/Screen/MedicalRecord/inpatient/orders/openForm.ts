import type { OwnScreen } from '../../../../navigation/useOwnScreen';
import { getExtensionFromRemoteFile, isImage } from '../../../../utils/files/fileTypes';
import { openPaper } from '../../openPaper';
import type { OrderKind } from './records';

export const FORM = 'Phiếu chỉ định';

export const openPage = (
  screen: OwnScreen,
  url: string | undefined,
  title: string,
  patient?: string,
) => screen.navigate('WebViewScreen', { url: url ?? '', title, patient });

/** Where the address doesn't tell what an order's form is, that of a test is a PDF document. */
export const openForm = (screen: OwnScreen, url: string, kind: OrderKind, patient?: string) => {
  if (getExtensionFromRemoteFile(url) !== 'url' || isImage(url))
    openPaper(screen, url, FORM, patient);
  else if (kind === 'imaging') openPage(screen, url, FORM, patient);
  else screen.navigate('PDFViewer', { url, title: FORM, patient });
};
