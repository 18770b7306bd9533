import { translate } from '../../i18n/i18n';
import { alert } from '../alert';
import { linkAddress } from '../linkAddress';
import { parsedUrl } from '../parsedUrl';
import { showAlert } from '../showAlert';
import { siteOf } from '../siteOf';
import { isDocument, isImage } from './fileTypes';
import { openUrl } from './openUrl';

const openAddress = (address: string) =>
  void openUrl(address).catch(() => void showAlert('utils.alertAddress'));

/** Finds addresses among other words, but not "BS.Lan", "E.coli" or "2.5mg". */
const ADDRESSES = /[\p{L}\d.-]{2,}\.[a-z]{2,}(?![\p{L}\d])/gu;

/**
 * The site whose address one reads in a text, whatever stands around it unseen. Of "zeva.vn@other.test" that
 * is the first; "a.pdf" is a file.
 */
const siteReadIn = (text: string) => {
  const seen = text
    .replace(/\p{Cf}/gu, '')
    .trim()
    .replace('@', '/');
  return [seen, ...(seen.match(ADDRESSES) ?? [])]
    .map((words) => siteOf(linkAddress(words) ?? ''))
    .find((site) => site && !isDocument(site) && !isImage(site));
};

/** Opens a link at once, unless what it is called (`text`) reads like the address of another site. */
export const askToOpen = (
  address: string,
  text = '',
  open: (address: string) => void = openAddress,
) => {
  if (/^(tel|mailto):/i.test(address)) return open(address);
  const page = parsedUrl(address);
  if (!page || !/^https?:$/.test(page.protocol)) return void showAlert('utils.alertAddress');
  // As it was read here: other readers could find another site in it.
  const { href, host } = page;
  const site = siteReadIn(text);
  if (!site || site === siteOf(href)) return open(href);
  // At a usual hyphen the line could end, and the rest would read like another site.
  alert(translate('common.openInBrowser'), host.replaceAll('-', '\u2011'), [
    { text: translate('common.cancel'), style: 'cancel' },
    { text: translate('common.ok'), onPress: () => open(href) },
  ]);
};
