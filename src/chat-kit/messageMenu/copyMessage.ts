import { translate } from '../../i18n/i18n';
import { nativeHandlers } from '../base/nativeHandlers';
import { plainText } from '../message/parseText';
import { SCREENSHOT_TEXT } from '../texts/screenshotText';

export const copyMessage = (text: string) =>
  nativeHandlers.setClipboardString?.(
    text === SCREENSHOT_TEXT ? translate('Channel.screenCaptureMessage') : plainText(text),
  );
