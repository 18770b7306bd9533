import { useHeard } from '../../chat-kit/base/useHeard';
import { isOneOnOne, otherMembersOf } from '../../chat-kit/channel/channelMembers';
import { useText } from '../../i18n/useText';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { useTimePassing } from '../../utils/useTimePassing';
import { getUserActivityStatus, groupStatusText } from './records';

/** Who is there: of two people the other one's last sign, of a group how many. */
export const useChannelMembersStatus = (channel: ChatChannel) => {
  useText();
  useTimePassing('minute');
  const count = useHeard(channel, () => channel.data.member_count ?? 0);
  const watchers = useHeard(channel, () => channel.state.watcher_count);
  const other = useHeard(channel, () => otherMembersOf(channel)[0]?.user);

  if (isOneOnOne(channel)) return other ? getUserActivityStatus(other) : '';
  // A push can open a channel before its members are loaded.
  return count === 0 ? '' : groupStatusText(count, watchers || undefined);
};
