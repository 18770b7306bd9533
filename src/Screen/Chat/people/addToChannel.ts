import type { ChatChannel } from '../../../platform/chat/ChatChannel';
import type { DecryptedTexts } from '../../../platform/encryption/DecryptedTexts';
import { findUsers } from '../../../platform/encryption/keyOperations';
import { withoutReplaced } from '../../../platform/encryption/withoutReplaced';

/** Somebody belongs to a group when he can read it; who can't be given the keys is taken out again. */
export const addToChannel = async (
  channel: ChatChannel,
  ids: string[],
  decryptedTexts?: DecryptedTexts,
) => {
  try {
    await channel.addMembers(ids);
    const [group, cards] = await Promise.all([decryptedTexts?.groupOf(channel), findUsers(ids)]);
    if (!group || !cards) throw new Error('The group or the keys of its new members are missing');
    // The others when the conversation has told the doctor that they have a new key
    await group.add(withoutReplaced(cards));
  } catch (failure) {
    void channel.removeMembers(ids).catch(() => {});
    throw failure;
  }
};
