import { useCallback, useMemo, useSyncExternalStore } from 'react';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatMessage } from '../../platform/chat/records';
import type { DecryptedText } from '../../platform/encryption/DecryptedTexts';
import { isMissingKey } from '../../platform/encryption/missingKey';
import { isUnreachable } from '../../platform/encryption/unreachable';
import { useChatContext } from '../base/ChatContext';
import { isEncrypted } from '../base/isEncrypted';
import { useHeard } from '../base/useHeard';
import { oldestUnread, SEEN_TOGETHER } from '../channel/firstUnread';

/** Whether a text may still be read. One that never can be doesn't count, or a script could send some. */
const isYetToCome = ({ user }: ChatMessage, result?: DecryptedText) =>
  !result ||
  ('failure' in result &&
    (isUnreachable(result.failure) || isMissingKey(result.failure, user?.id)));

/**
 * Whether the doctor can read what was said last, and all that is new to him. The key of a text may still
 * be missing here: its writer must not take "stop heparin" for read.
 */
export const useIsReadable = (channel: ChatChannel) => {
  const { decryptedTexts } = useChatContext();
  const messages = useHeard(channel, () => channel.state.messages);
  const latest = useMemo(() => {
    const first = oldestUnread(channel);
    const unread = first ? messages.length - messages.indexOf(first) : 0;
    return messages.slice(-Math.max(unread, SEEN_TOGETHER)).filter(isEncrypted);
  }, [channel, messages]);
  const watch = useCallback(
    (onChange: () => void) => {
      const stops = latest.map((message) => decryptedTexts?.watch(message, channel, onChange));
      return () => {
        for (const stop of stops) stop?.();
      };
    },
    [channel, decryptedTexts, latest],
  );
  return useSyncExternalStore(
    watch,
    () => !latest.some((message) => isYetToCome(message, decryptedTexts?.read(message, channel))),
  );
};
