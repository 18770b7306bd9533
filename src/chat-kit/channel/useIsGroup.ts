/*
 * Redraws its reader when the channel's answer to `isGroup` changes.
 */
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { useHeard } from '../base/useHeard';
import { isGroup } from './channelMembers';

export const useIsGroup = (channel: ChatChannel) => useHeard(channel, () => isGroup(channel));
