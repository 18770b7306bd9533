import { translate } from '../../i18n/i18n';
import { alert } from '../alert';
import { isOwnAddress } from '../isOwnAddress';
import { linkAddress } from '../linkAddress';
import { parsedUrl } from '../parsedUrl';
import { showAlert } from '../showAlert';
import { siteOf } from '../siteOf';
import { openUrl } from './openUrl';

const openAddress = (address: string) =>
  void openUrl(address).catch(() => void showAlert('utils.alertAddress'));

/**
 * Opens a link, which is called `text`. If that doesn't tell the site, the app does, and the doctor decides:
 * a colleague may call it as he likes.
 */
export const askToOpen = (
  address: string,
  text = '',
  open: (address: string) => void = openAddress,
) => {
  // Of a call or a mail, the phone itself shows whom it will reach.
  if (/^(tel|mailto):/i.test(address)) return open(address);
  const page = parsedUrl(address);
  if (!page || !/^https?:$/.test(page.protocol)) return void showAlert('utils.alertAddress');
  // As it was read here: other readers could find another site in it.
  const { href, host } = page;
  // Of "www.zeva.vn" a chat makes an unencrypted address.
  const own = [href, href.replace(/^http:/, 'https:')].find(isOwnAddress);
  if (own) return open(own);
  if (siteOf(linkAddress(text.trim()) ?? '') === siteOf(href)) return open(href);
  // At a usual hyphen the line could end, and the rest would read like another site.
  alert(translate('common.openInBrowser'), host.replaceAll('-', '\u2011'), [
    { text: translate('common.cancel'), style: 'cancel' },
    { text: translate('common.ok'), onPress: () => open(href) },
  ]);
};
