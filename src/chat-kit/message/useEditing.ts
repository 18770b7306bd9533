import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatMessage } from '../../platform/chat/records';
import { composerOf } from '../composer/composerOf';
import { leaveCorrection } from '../composer/leaveCorrection';
import { useChatContext } from '../root/ChatContext';
import { readableText } from './readableText';

/** Begins to change a message. The doctor goes on with a text that was refused. */
export const useEditing = (channel: ChatChannel, message: ChatMessage, threadId?: string) => {
  const { decryptedTexts } = useChatContext();
  return async () => {
    const { id, refused_text } = message;
    // The message still shows its own text, remembered by its id.
    const from = refused_text ? { ...message, id: `${id} refused`, text: refused_text } : message;
    const text = await readableText(from, channel, decryptedTexts);
    if (text === undefined) return;
    const composer = composerOf(channel, threadId);
    leaveCorrection(composer, () => composer.edit(message, text));
  };
};
