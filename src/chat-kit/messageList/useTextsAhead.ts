import { useEffect } from 'react';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatMessage } from '../../platform/chat/records';
import { useChatContext } from '../base/ChatContext';
import { isEncrypted } from '../base/isEncrypted';

/**
 * Decrypts the texts of a page as soon as it is loaded. If the rows did it themselves, each would
 * be drawn twice and grow while the doctor scrolls.
 */
export const useTextsAhead = (channel: ChatChannel, messages: ChatMessage[]) => {
  const { decryptedTexts } = useChatContext();
  useEffect(() => {
    if (!decryptedTexts) return;
    for (const message of messages)
      if (isEncrypted(message) && !decryptedTexts.read(message, channel))
        void decryptedTexts.decrypt(message, channel);
  }, [channel, decryptedTexts, messages]);
};
