import { useClient } from '../../chat-kit/base/ChatContext';
import { useHeard } from '../../chat-kit/base/useHeard';
import { isOneOnOne, otherMembersOf } from '../../chat-kit/channel/channelMembers';
import { translate } from '../../i18n/i18n';
import type { TextKey } from '../../i18n/textKey';
import { useText } from '../../i18n/useText';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatUser } from '../../platform/chat/records';
import { localTime } from '../../utils/dates';
import { serverClock } from '../../utils/serverClock';
import { useTimePassing } from '../../utils/useTimePassing';

/**
 * Whether a user is online, or when he last was. Empty when that lies in the future: the clocks may
 * differ.
 */
export const getUserActivityStatus = (
  { online, last_active }: ChatUser,
  words: TextKey = 'Channel.lastSeen',
) => {
  if (online) return translate('Channel.online');
  const [time, now] = [localTime(last_active), serverClock.now()];
  return time.isBefore(now) ? `${translate(words)} ${time.from(now)}`.trim() : '';
};

/** "6 members, 2 online" */
export const groupStatusText = (members: number, online?: number) => {
  const present = online === undefined ? '' : `, ${online} ${translate('Channel.online')}`;
  return `${members} ${translate('Channel.members')}${present}`;
};

/** Who is there: of two people the other one's last sign, of a group how many. */
export const useChannelMembersStatus = (channel: ChatChannel) => {
  useText();
  const client = useClient();
  useTimePassing('minute');
  const count = useHeard(channel, () => channel.data.member_count ?? 0);
  const watchers = useHeard(channel, () => channel.state.watcher_count);
  const other = useHeard(channel, () => otherMembersOf(channel, client.userID)[0]?.user);

  if (isOneOnOne(channel)) return other ? getUserActivityStatus(other) : '';
  // A push can open a channel before its members are loaded.
  return count === 0 ? '' : groupStatusText(count, watchers || undefined);
};
