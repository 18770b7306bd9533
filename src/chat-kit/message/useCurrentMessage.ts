import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { findMessage } from '../../platform/chat/findMessage';
import type { ChatMessage } from '../../platform/chat/records';
import { useHeard } from '../base/useHeard';

/** For a message that is shown apart: others may change it meanwhile, or react to it. */
export const useCurrentMessage = <Shown extends ChatMessage | undefined>(
  channel: ChatChannel,
  shown: Shown,
) => useHeard(channel, () => (shown && findMessage(channel.state, shown.id)) ?? shown);
