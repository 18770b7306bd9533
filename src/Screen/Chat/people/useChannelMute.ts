/*
 * Reads a channel's mute state through the chat client and offers a toggle that asks for the
 * opposite of the state last rendered, repeated once after a lost answer.
 */
import { useClient } from '../../../chat-kit/base/ChatContext';
import { useHeard } from '../../../chat-kit/base/useHeard';
import type { ChatChannel } from '../../../platform/chat/ChatChannel';
import { repeatable, useChatChange } from './useChatChange';

export const useChannelMute = (channel: ChatChannel) => {
  const isMuted = useHeard(useClient(), () => channel.muteStatus().muted);
  const { mutate, isPending } = useChatChange(
    repeatable(() => (isMuted ? channel.unmute() : channel.mute())),
  );
  return { isMuted, isBusy: isPending, toggle: () => mutate() };
};
