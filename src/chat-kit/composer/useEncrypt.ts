import { useCallback } from 'react';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { justEncrypt } from '../../platform/encryption/justEncrypt';
import { useChatContext } from '../base/ChatContext';

/**
 * Encrypts a text for a channel. Resolves with nothing while the doctor has no keys for it, or only
 * those of former days.
 */
export const useEncrypt = (channel: ChatChannel) => {
  const { decryptedTexts } = useChatContext();
  return useCallback(
    async (text: string) => {
      if (!channel.id) return undefined;
      const group = await decryptedTexts?.groupOf(channel);
      if (decryptedTexts && (!group || group.isShutOut)) return undefined;
      return justEncrypt(text, group);
    },
    [channel, decryptedTexts],
  );
};
