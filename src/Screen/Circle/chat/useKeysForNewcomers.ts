import { useEffect } from 'react';
import type { Circle } from '../../../api/records/circles';
import { useChatContext } from '../../../chat-kit/root/ChatContext';
import { E3KitGroupId } from '../../../platform/encryption/E3KitGroupId';
import { getGroup, loadGroup } from '../../../platform/encryption/groupOperations';

const areMade = async (cid: string, owner: string) => {
  const id = E3KitGroupId(cid);
  return !!((await getGroup(id)) ?? (await loadGroup(id, owner)));
};

/**
 * Newcomers get the keys of the circle's chat from whoever sees the circle: they needn't wait until
 * somebody opens the chat.
 */
export const useKeysForNewcomers = (
  channelId: string | null | undefined,
  { created_by, member_count }: Pick<Circle, 'created_by' | 'member_count'>,
) => {
  const { client, decryptedTexts } = useChatContext();
  const owner = String(created_by);
  useEffect(() => {
    if (!client || !decryptedTexts || !channelId || !member_count) return;
    const channel = client.channel('messaging', channelId);
    const share = async () => {
      if (!channel.initialized) await channel.watch();
      // Only the owner makes them here: once another maker has left, newcomers couldn't load them.
      if (client.userID === owner || (await areMade(channel.cid, owner)))
        await decryptedTexts.shareKeys(channel);
    };
    // The chat does it again when it opens, and says what is wrong.
    share().catch(() => {});
  }, [client, decryptedTexts, channelId, owner, member_count]);
};
