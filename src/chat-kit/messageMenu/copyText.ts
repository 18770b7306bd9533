/*
 * Puts a text on the clipboard as plain text, or a translated sentence if it is the marker of a
 * screenshot, and then shows a small notice.
 */
import { translate } from '../../i18n/i18n';
import { tell } from '../../utils/tell';
import { nativeHandlers } from '../base/nativeHandlers';
import { plainText } from '../message/parseText';
import { SCREENSHOT_TEXT } from '../texts/screenshotText';

export const copyText = (text: string) => {
  const isScreenshot = text === SCREENSHOT_TEXT;
  nativeHandlers.setClipboardString?.(
    isScreenshot ? translate('Channel.screenCaptureMessage') : plainText(text),
  );
  tell(translate('InvoiceScreen.copyBankNumber'), { isSmall: true });
};
