import { translate } from '../../i18n/i18n';
import { alert } from '../alert';
import { isOwnAddress } from '../isOwnAddress';
import { parsedUrl } from '../parsedUrl';
import { showAlert } from '../showAlert';
import { openUrl } from './openUrl';

const openAddress = (address: string) =>
  void openUrl(address).catch(() => void showAlert('utils.alertAddress'));

/** In signs: as much of a site's name as an alert shows in one line. Its end tells whose it is. */
const LONGEST = 28;

/** What somebody has registered, such as "hue.gov.vn": without its beginning it could be another's. */
const REGISTERED = /[^.]+(\.[a-z]{2,3}){1,2}(:\d+)?$/;

const briefSite = (host: string) => {
  // No part of a name has more than 63 signs.
  const end = host.slice(-80).match(REGISTERED)?.[0] ?? '';
  const brief = host.slice(-Math.max(LONGEST, end.length));
  return brief === host ? host : `…${brief}`;
};

/**
 * Opens what somebody else has linked to. The words of a link, and those around it, can name any site in ways
 * that look real. So the app itself names the one that opens, and the doctor decides.
 */
export const askToOpen = (address: string, open: (address: string) => void = openAddress) => {
  // Of a call or a mail, the phone itself shows whom it will reach.
  if (/^(tel|mailto):/i.test(address)) return open(address);
  const page = parsedUrl(address);
  if (!page || !/^https?:$/.test(page.protocol)) return void showAlert('utils.alertAddress');
  // As it was read here: other readers could find another site in it.
  const { href, host } = page;
  // Of "www.zeva.vn" a chat makes an unencrypted address.
  const own = [href, href.replace(/^http:/, 'https:')].find(isOwnAddress);
  if (own) return open(own);
  alert(translate('common.openInBrowser'), briefSite(host), [
    { text: translate('common.cancel'), style: 'cancel' },
    { text: translate('common.ok'), onPress: () => open(href) },
  ]);
};
