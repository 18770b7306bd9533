import { translate } from '../../i18n/i18n';
import type { TextKey } from '../../i18n/textKey';
import type { ChatUser } from '../../platform/chat/records';
import { localTime } from '../../utils/dates';
import { serverClock } from '../../utils/serverClock';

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
