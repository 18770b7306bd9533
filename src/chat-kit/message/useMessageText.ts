import { useText } from '../../i18n/useText';
import type { ChatMessage } from '../../platform/chat/records';
import { useChannelContext } from '../channel/ChannelContext';
import { SCREENSHOT_TEXT } from '../texts/screenshotText';
import { useDecryptedText } from './useDecryptedText';

export type MessageTextState = {
  /** Absent while it is being decrypted, and when that can't be done. */
  text?: string;
  /** It was changed after it had been sent. */
  isEdited?: boolean;
  failure?: Error;
};

/** What a message says, in the doctor's language where the app itself speaks. */
export const useMessageText = (message: ChatMessage): MessageTextState => {
  const t = useText();
  const decrypted = useDecryptedText(useChannelContext().channel, message);
  if (!decrypted) return {};
  const isScreenshot = 'text' in decrypted && decrypted.text === SCREENSHOT_TEXT;
  return isScreenshot ? { text: `_${t('Channel.screenCaptureMessage')}_` } : decrypted;
};
