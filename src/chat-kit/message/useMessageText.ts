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
  // Its photos may be other ones, whatever it says.
  const isEdited = !!message.edited_at;
  if (!decrypted) return { isEdited };
  if ('failure' in decrypted) return { ...decrypted, isEdited };
  const isScreenshot = decrypted.text === SCREENSHOT_TEXT;
  const text = isScreenshot ? `_${t('Channel.screenCaptureMessage')}_` : decrypted.text;
  return { text, isEdited: isEdited || decrypted.isEdited };
};
