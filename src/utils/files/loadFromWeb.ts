import { translate } from '../../i18n/i18n';
import { alert } from '../alert';
import { isWebAddress } from '../isWebAddress';
import { logFailure } from '../logFailure';
import { showAlert } from '../showAlert';
import { encodedUrl } from './encodedUrl';

/** Runs a download and says so when the address leads nowhere or the file doesn't arrive. */
export const loadFromWeb = async (url: string, load: (address: string) => Promise<void>) => {
  if (!isWebAddress(url)) {
    alert(translate('utils.alertAddress'));
    return;
  }
  try {
    await load(encodedUrl(url));
  } catch (failure) {
    logFailure('Download failed', failure);
    showAlert('CircleDetail.CircleDocument.alertFile');
  }
};
