import { useEffect, useReducer } from 'react';
import { langStr } from '../../i18n/language';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatMessage } from '../../platform/chat/records';
import type { DecryptedText } from '../../platform/encryption/DecryptedTexts';
import { useChatContext } from '../root/ChatContext';
import { useHasKeys } from '../root/useHasKeys';
import { isEncrypted } from './isEncrypted';

const plainTextOf = (message?: ChatMessage): DecryptedText | undefined => {
  if (message && isEncrypted(message)) return undefined;
  return { text: message?.i18n?.[`${langStr()}_text`] ?? message?.text ?? '' };
};

/** What stands in the place of a text that couldn't be decrypted */
export const useWhyUnreadable = (channel: ChatChannel) => {
  const { isOnline } = useChatContext();
  const hasKeys = useHasKeys(channel);
  if (isOnline === false) return 'Channel.notReadableOffline';
  return hasKeys === false ? 'Channel.awaitsKeys' : 'Channel.cantDecryptThisMessage';
};

/**
 * The readable text of a message, or the failure to decrypt it; nothing while that is under way.
 * A failed one is tried again when the connection is back, and when the keys have come.
 */
export const useDecryptedText = (channel: ChatChannel, message?: ChatMessage) => {
  const { decryptedTexts, isOnline } = useChatContext();
  const isWaiting = useHasKeys(channel) === false;
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const plain = plainTextOf(message);
  const encrypted = plain ? undefined : message;
  const shown = plain ?? (encrypted && decryptedTexts?.read(encrypted));

  // biome-ignore lint/correctness/useExhaustiveDependencies: a connection or keys that have come may help
  useEffect(() => {
    if (!encrypted || !decryptedTexts) return;
    const known = decryptedTexts.read(encrypted);
    if (known && ('text' in known || isWaiting)) {
      // Another reader's work may have ended since this was drawn.
      if (known !== shown) redraw();
      return;
    }
    let isShown = true;
    decryptedTexts.decrypt(encrypted, channel).then(() => isShown && redraw());
    return () => {
      isShown = false;
    };
  }, [decryptedTexts, channel, encrypted?.id, encrypted?.text, isOnline, isWaiting]);

  return shown;
};
