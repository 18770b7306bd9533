import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { useHeard } from '../base/useHeard';

/** Whether it has to be said who writes. */
export const useIsGroup = (channel: ChatChannel) =>
  useHeard(channel, () => Object.keys(channel.state.members).length > 2);
