import { type RefObject, useEffect } from 'react';
import { useChatContext } from '../../../chat-kit/base/ChatContext';
import type { Composer } from '../../../chat-kit/composer/Composer';
import { composerOf } from '../../../chat-kit/composer/composerOf';
import type { ChatChannel } from '../../../platform/chat/ChatChannel';

/** To whom the doctor was writing before he chose other people */
export type Former = RefObject<{ cid: string; composer: Composer } | undefined>;

/**
 * A message that the doctor has begun goes along when he chooses other people. One that he only finds
 * there stays with those it was written to.
 */
export const useFirstDraft = (channel: ChatChannel, former: Former) => {
  const { offlineStore } = useChatContext();
  useEffect(() => {
    const composer = composerOf(channel);
    const before = former.current;
    if (before?.composer === composer) return;
    former.current = { cid: channel.cid, composer };
    if (composer.takeOver(before?.composer) && before) void offlineStore?.keepDraft(before, '', '');
  }, [channel, former, offlineStore]);
};
