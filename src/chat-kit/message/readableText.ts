import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatMessage } from '../../platform/chat/records';
import type { DecryptedTexts } from '../../platform/encryption/DecryptedTexts';
import { showAlert } from '../../utils/showAlert';

/** For what the doctor does with the text of a message. Without one he has been told. */
export const readableText = async (
  message: ChatMessage,
  channel: ChatChannel,
  decryptedTexts?: DecryptedTexts,
) => {
  if (!message.text) return '';
  const decrypted = await decryptedTexts?.decrypt(message, channel);
  if (decrypted && 'text' in decrypted) return decrypted.text;
  showAlert('Channel.cantDecryptThisMessage');
  return undefined;
};
