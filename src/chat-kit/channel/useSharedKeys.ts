import { useEffect } from 'react';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { useChatContext } from '../root/ChatContext';
import { useHasKeys } from '../root/useHasKeys';
import { useHeard } from '../root/useHeard';

const ASK_AGAIN_AFTER = 5000;

/**
 * Shares the keys of an open conversation anew whenever somebody comes or goes. A doctor who has none
 * asks for them until a colleague's phone has given them to him.
 */
export const useSharedKeys = (channel: ChatChannel) => {
  const { decryptedTexts, isOnline } = useChatContext();
  const members = useHeard(channel, () => Object.keys(channel.state.members).join());
  // Before that the phone may know of former members only.
  const isCurrent = useHeard(channel, () => channel.initialized);

  useEffect(() => {
    // The texts and the composer ask for the keys themselves, and say what is wrong.
    if (members && isCurrent && isOnline) decryptedTexts?.shareKeys(channel).catch(() => {});
  }, [channel, members, isCurrent, isOnline, decryptedTexts]);

  const isWaiting = useHasKeys(channel) === false && isOnline;
  useEffect(() => {
    if (!isWaiting) return;
    const ask = () => decryptedTexts?.groupOf(channel).catch(() => {});
    const timer = setInterval(ask, ASK_AGAIN_AFTER);
    return () => clearInterval(timer);
  }, [channel, isWaiting, decryptedTexts]);
};
