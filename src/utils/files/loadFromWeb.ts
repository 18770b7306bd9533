import { translate } from '../../i18n/i18n';
import { alert } from '../alert';
import { logFailure } from '../logFailure';
import { showAlert } from '../showAlert';
import { encodedUrl } from './encodedUrl';
import { isFileAddress } from './isFileAddress';

/**
 * Runs a download and says so when the address leads nowhere or the file doesn't arrive, unless the
 * doctor has gone on to something else by then.
 */
export const loadFromWeb = async (
  url: string,
  load: (address: string) => Promise<void>,
  isAwaited = () => true,
) => {
  if (!isFileAddress(url)) {
    alert(translate('utils.alertAddress'));
    return;
  }
  try {
    await load(encodedUrl(url));
  } catch (failure) {
    logFailure('Download failed', failure);
    if (isAwaited()) showAlert('CircleDetail.CircleDocument.alertFile');
  }
};
