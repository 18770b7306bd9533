import { useEffect } from 'react';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { useChatContext } from '../root/ChatContext';
import { useHeard } from '../root/useHeard';

/** Shares the keys of an open conversation anew whenever somebody comes or goes. */
export const useSharedKeys = (channel: ChatChannel) => {
  const { decryptedTexts, isOnline } = useChatContext();
  const members = useHeard(channel, () => Object.keys(channel.state.members).join());
  // Before that the phone may know of former members only.
  const isCurrent = useHeard(channel, () => channel.initialized);

  useEffect(() => {
    // The texts and the composer ask for the keys themselves, and say what is wrong.
    if (members && isCurrent && isOnline) decryptedTexts?.shareKeys(channel).catch(() => {});
  }, [channel, members, isCurrent, isOnline, decryptedTexts]);
};
