import { type RefObject, useEffect } from 'react';
import { useChatContext } from '../../../chat-kit/base/ChatContext';
import type { Composer } from '../../../chat-kit/composer/Composer';
import { composerOf } from '../../../chat-kit/composer/composerOf';
import { EMPTY_DRAFT, joined } from '../../../chat-kit/composer/composerState';
import type { ChatChannel } from '../../../platform/chat/ChatChannel';
import type { ChatStore } from '../../../platform/chatStore/ChatStore';
import { unseal } from '../../../platform/secrets/sealer';

/** To whom the doctor was writing before he chose other people */
export type Former = RefObject<{ cid: string; composer: Composer } | undefined>;

/** Earlier versions kept the first text to these people as such, in a place of its own. */
const readOlder = async (store: ChatStore, members: string[], composer: Composer) => {
  const place = { cid: `new:${[...members].sort().join()}` };
  const sealed = await store.getDraft(place);
  if (!sealed) return;
  const text = await unseal(sealed);
  composer.store.setState((held) => joined({ ...EMPTY_DRAFT, text }, held));
  await store.keepDraft(place, '', '');
};

/**
 * A message that the doctor has begun goes along when he chooses other people. One that he only finds
 * there stays with those it was written to.
 */
export const useFirstDraft = (channel: ChatChannel, members: string[], former: Former) => {
  const { offlineStore } = useChatContext();
  useEffect(() => {
    const composer = composerOf(channel);
    const before = former.current;
    if (before?.composer === composer) return;
    former.current = { cid: channel.cid, composer };
    if (composer.takeOver(before?.composer) && before) void offlineStore?.keepDraft(before, '', '');
  }, [channel, former, offlineStore]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the channel is that of these members
  useEffect(() => {
    if (offlineStore) readOlder(offlineStore, members, composerOf(channel)).catch(() => {});
  }, [channel, offlineStore]);
};
