import { translate } from '../../i18n/i18n';
import { linkAddress } from '../../utils/linkAddress';
import { nativeHandlers } from '../base/nativeHandlers';
import { plainText } from '../message/parseText';
import { SCREENSHOT_TEXT } from '../texts/screenshotText';

/** Where a text is pasted, a link that is called "Phác đồ" would lead nowhere. */
const withAddresses = (text: string) =>
  text.replace(/\[([^[\]]+)\]\(([^\s()]+)\)/g, (link, words: string, address: string) =>
    linkAddress(address) && words !== address ? `${words} (${address})` : link,
  );

export const copyMessage = (text: string) =>
  nativeHandlers.setClipboardString?.(
    text === SCREENSHOT_TEXT
      ? translate('Channel.screenCaptureMessage')
      : plainText(withAddresses(text)),
  );
