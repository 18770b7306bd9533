import type { OwnScreen } from '../../../../navigation/useOwnScreen';
import { setLoading } from '../../../../store/actions';
import { store } from '../../../../store/store';
import { getExtensionFromRemoteFile, isImage } from '../../../../utils/files/fileTypes';
import { isWebAddress } from '../../../../utils/isWebAddress';
import { openFile } from '../../../Viewers/shared/openFile';

const showLoading = (isLoading: boolean) => void store.dispatch(setLoading(isLoading));

export const openPage = (screen: OwnScreen, url: string | undefined, title: string) => {
  if (isWebAddress(url)) screen.navigate('WebViewScreen', { url, title });
};

/** Opens a file of the hospital by its kind. */
export const openPaper = (screen: OwnScreen, url: string, title: string) => {
  if (getExtensionFromRemoteFile(url) === 'url' && !isImage(url)) openPage(screen, url, title);
  else openFile(screen, { url, title }, showLoading);
};
