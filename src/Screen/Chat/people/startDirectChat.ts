import type { ChatChannel } from '../../../platform/chat/ChatChannel';
import type { DecryptedTexts } from '../../../platform/encryption/DecryptedTexts';
import { justEncrypt } from '../../../platform/encryption/textOperations';

type First = { id: string; text: string };

/**
 * The order matters: the service creates the conversation, then its members get the keys, then the
 * first message is sent.
 */
export const startDirectChat = async (
  channel: ChatChannel,
  { id, text }: First,
  decryptedTexts?: DecryptedTexts,
) => {
  await channel.query({});
  const group = await decryptedTexts?.groupOf(channel);
  await channel.sendMessage({ id, text: await justEncrypt(text, group) });
};
