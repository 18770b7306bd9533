import { useCallback, useSyncExternalStore } from 'react';
import { langStr } from '../../i18n/language';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatMessage } from '../../platform/chat/records';
import type { DecryptedText } from '../../platform/encryption/DecryptedTexts';
import { isUnreachable } from '../../platform/encryption/unreachable';
import { useChatContext } from '../base/ChatContext';
import { isEncrypted } from '../base/isEncrypted';
import { useHasKeys } from '../base/useHasKeys';

const plainTextOf = (message?: ChatMessage): DecryptedText | undefined => {
  if (message && isEncrypted(message)) return undefined;
  return { text: message?.i18n?.[`${langStr()}_text`] ?? message?.text ?? '' };
};

/** What stands in the place of a text that couldn't be decrypted */
export const useWhyUnreadable = (channel: ChatChannel, failure?: Error) => {
  const { isOnline } = useChatContext();
  const hasKeys = useHasKeys(channel);
  if (isOnline === false || (failure && isUnreachable(failure)))
    return 'Channel.notReadableOffline';
  return hasKeys === false ? 'Channel.awaitsKeys' : 'Channel.cantDecryptThisMessage';
};

/**
 * The readable text of a message, or the failure to decrypt it; nothing while that is under way.
 * A failed one is tried again as long as it is drawn.
 */
export const useDecryptedText = (channel: ChatChannel, message?: ChatMessage) => {
  const { decryptedTexts } = useChatContext();
  const plain = plainTextOf(message);
  const encrypted = plain ? undefined : message;

  // biome-ignore lint/correctness/useExhaustiveDependencies: each event brings another copy of the message
  const watch = useCallback(
    (onChange: () => void) =>
      (encrypted && decryptedTexts?.watch(encrypted, channel, onChange)) ?? (() => {}),
    [decryptedTexts, channel, encrypted?.id, encrypted?.text, encrypted?.user?.id],
  );
  const decrypted = useSyncExternalStore(
    watch,
    () => encrypted && decryptedTexts?.read(encrypted, channel),
  );
  return plain ?? decrypted;
};
