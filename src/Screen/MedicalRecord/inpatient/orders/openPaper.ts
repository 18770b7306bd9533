import type { OwnScreen } from '../../../../navigation/useOwnScreen';
import { setLoading } from '../../../../store/actions';
import { store } from '../../../../store/store';
import { getExtensionFromRemoteFile, isImage } from '../../../../utils/files/fileTypes';
import { openFile } from '../../../Viewers/shared/openFile';

const showLoading = (isLoading: boolean) => void store.dispatch(setLoading(isLoading));

export const openPage = (screen: OwnScreen, url: string | undefined, title: string) =>
  screen.navigate('WebViewScreen', { url: url ?? '', title });

/** Opens what the hospital has stored as a file, whatever its kind. */
export const openStored = (screen: OwnScreen, url: string, title: string) =>
  openFile(screen, { url, title }, showLoading);

/** Opens an order's form, which may also be a web page. */
export const openPaper = (screen: OwnScreen, url: string, title: string) => {
  if (getExtensionFromRemoteFile(url) === 'url' && !isImage(url)) openPage(screen, url, title);
  else openStored(screen, url, title);
};
