import type { OwnScreen } from '../../../../navigation/useOwnScreen';
import { setLoading } from '../../../../store/actions';
import { store } from '../../../../store/store';
import { getExtensionFromRemoteFile, isImage } from '../../../../utils/files/fileTypes';
import { openFile } from '../../../Viewers/shared/openFile';
import type { OrderKind } from './records';

export const FORM = 'Phiếu chỉ định';

const showLoading = (isLoading: boolean) => void store.dispatch(setLoading(isLoading));

export const openPage = (screen: OwnScreen, url: string | undefined, title: string) =>
  screen.navigate('WebViewScreen', { url: url ?? '', title });

/** Opens what the hospital has stored as a file, whatever its kind. */
export const openPaper = (screen: OwnScreen, url: string, title: string) =>
  openFile(screen, { url, title }, showLoading);

/** Where the address doesn't tell what an order's form is, that of a test is a PDF document. */
export const openForm = (screen: OwnScreen, url: string, kind: OrderKind) => {
  if (getExtensionFromRemoteFile(url) !== 'url' || isImage(url)) openPaper(screen, url, FORM);
  else if (kind === 'imaging') openPage(screen, url, FORM);
  else screen.navigate('PDFViewer', { url, title: FORM });
};
