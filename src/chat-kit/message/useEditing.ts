/*
 * Gives back a handler that looks for the readable text of a message and, if there is one, hands
 * message and text to the composer of the same channel or thread, by way of `leaveCorrection`.
 */
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatMessage } from '../../platform/chat/records';
import { useChatContext } from '../base/ChatContext';
import { composerOf } from '../composer/composerOf';
import { leaveCorrection } from '../composer/leaveCorrection';
import { readableText } from './readableText';

/** Begins to change a message. The doctor goes on with a text that was refused. */
export const useEditing = (channel: ChatChannel, message: ChatMessage, threadId?: string) => {
  const { decryptedTexts } = useChatContext();
  return async () => {
    // The default steps in only for undefined: an empty refused text is kept.
    const { refused_text = message.text } = message;
    const text = await readableText({ ...message, text: refused_text }, channel, decryptedTexts);
    // Without readable text the composer isn't touched.
    if (text === undefined) return;
    const composer = composerOf(channel, threadId);
    leaveCorrection(composer, () => composer.edit(message, text));
  };
};
