import { useEffect } from 'react';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import { translate } from '../../i18n/i18n';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { tell } from '../../utils/tell';
import { useChatContext } from '../base/ChatContext';
import { useHasKeys } from '../base/useHasKeys';
import { useHeard } from '../base/useHeard';
import { onArrival } from './onArrival';

const ASK_AGAIN_AFTER = 5000;

const NOTHING = createStore<Record<string, string>>(() => ({}));

const tellReplaced = (channel: ChatChannel) => (identities: string[]) => {
  const names = identities.map((id) => channel.state.members[id]?.user?.name ?? id).join(', ');
  tell(names, { more: translate('Channel.newKey'), time: 8000 });
};

/**
 * Gives the keys of the open conversation to its members whenever somebody joins, leaves or comes
 * back with a new phone. If the doctor himself has no keys, keeps asking until a colleague's phone
 * has shared them.
 */
export const useSharedKeys = (channel: ChatChannel) => {
  const { decryptedTexts, isOnline } = useChatContext();
  const members = useHeard(channel, () => Object.keys(channel.state.members).join());
  // Until the channel is up to date, the phone may know only an old list of members.
  const isCurrent = useHeard(channel, () => channel.initialized);

  const replaced = useStore(decryptedTexts?.replaced ?? NOTHING, (keys) =>
    members
      .split(',')
      .flatMap((member) => keys[member] ?? [])
      .join(),
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new key is told as soon as it shows
  useEffect(() => {
    // The texts and the composer ask for the keys themselves, and say what is wrong.
    if (!members || !isCurrent || !isOnline) return;
    decryptedTexts?.sharing.share(channel, tellReplaced(channel)).catch(() => {});
  }, [channel, members, isCurrent, isOnline, decryptedTexts, replaced]);

  useEffect(() => {
    if (!decryptedTexts) return;
    const share = () => decryptedTexts.sharing.share(channel, tellReplaced(channel));
    const subscription = onArrival(channel, share);
    return () => subscription.unsubscribe();
  }, [channel, decryptedTexts]);

  const isWaiting = useHasKeys(channel) === false && isOnline;
  useEffect(() => {
    if (!isWaiting) return;
    const ask = () => decryptedTexts?.groupOf(channel).catch(() => {});
    const timer = setInterval(ask, ASK_AGAIN_AFTER);
    return () => clearInterval(timer);
  }, [channel, isWaiting, decryptedTexts]);
};
