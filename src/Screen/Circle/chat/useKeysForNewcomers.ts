import { useEffect } from 'react';
import { useChatContext } from '../../../chat-kit/root/ChatContext';

/**
 * Newcomers get the keys of the circle's chat from whoever sees the circle: they needn't wait until
 * somebody opens the chat.
 */
export const useKeysForNewcomers = (channelId?: string | null, memberCount?: number) => {
  const { client, decryptedTexts } = useChatContext();
  useEffect(() => {
    if (!client || !decryptedTexts || !channelId || !memberCount) return;
    const channel = client.channel('messaging', channelId);
    const share = async () => {
      if (!channel.initialized) await channel.watch();
      await decryptedTexts.shareKeys(channel);
    };
    // The chat does it again when it opens, and says what is wrong.
    share().catch(() => {});
  }, [client, decryptedTexts, channelId, memberCount]);
};
