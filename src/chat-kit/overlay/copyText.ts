/*
 * Copies a text in its plain form, with a translated sentence in place of the screenshot marker,
 * and then shows a toast to tell of it.
 */
import { translate } from '../../i18n/i18n';
import { showToast } from '../../utils/showToast';
import { nativeHandlers } from '../base/nativeHandlers';
import { plainText } from '../message/parseText';
import { SCREENSHOT_TEXT } from '../texts/screenshotText';

export const copyText = (text: string) => {
  const isScreenshot = text === SCREENSHOT_TEXT;
  nativeHandlers.setClipboardString?.(
    isScreenshot ? translate('Channel.screenCaptureMessage') : plainText(text),
  );
  showToast(true, 'download', translate('InvoiceScreen.copyBankNumber'));
};
