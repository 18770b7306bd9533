import type { ChatChannel } from '../../../platform/chat/ChatChannel';
import type { DecryptedTexts } from '../../../platform/encryption/DecryptedTexts';
import { findUsers } from '../../../platform/encryption/findUsers';
import { withoutReplaced } from '../../../platform/encryption/withoutReplaced';

/**
 * Adds members to a channel. Whoever can't be given its keys is removed again, since he couldn't
 * read anything.
 */
export const addToChannel = async (
  channel: ChatChannel,
  ids: string[],
  decryptedTexts?: DecryptedTexts,
) => {
  try {
    await channel.addMembers(ids);
    const [group, cards] = await Promise.all([decryptedTexts?.groupOf(channel), findUsers(ids)]);
    if (!group || !cards) throw new Error('The group or the keys of its new members are missing');
    // People with a changed public key get the keys later, when the open conversation has told the
    // doctor about that.
    await group.add(withoutReplaced(cards));
  } catch (failure) {
    void channel.removeMembers(ids).catch(() => {});
    throw failure;
  }
};
