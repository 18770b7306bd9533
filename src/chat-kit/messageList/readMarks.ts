import type { ChannelState } from '../../platform/chat/ChannelState';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { millisecondsOf } from '../../platform/chat/messageWindow';
import type { ChatMessage } from '../../platform/chat/records';
import { useHeard } from '../base/useHeard';
import { useUnchanged } from '../base/useUnchanged';

/**
 * For each of the others, the time up to which he has read. A new member's mark is left out: he
 * hasn't really read the older messages.
 */
export const readMarksOf = (
  { read, members }: Pick<ChannelState, 'read' | 'members'>,
  ownId?: string,
) =>
  Object.entries(read).flatMap(([id, { last_read }]) => {
    const mark = new Date(last_read).getTime();
    const joined = new Date(members[id]?.created_at ?? 0).getTime();
    return id !== ownId && mark > joined ? mark : [];
  });

/**
 * Since when a message says what it says. Its text tells whether it was corrected: for the service, a
 * reaction changes it as well.
 */
export const saidAt = (message: ChatMessage, isEdited?: boolean) =>
  millisecondsOf((isEdited && message.updated_at) || message.created_at);

export const useReadMarks = (channel: ChatChannel) => {
  const read = useHeard(channel, () => channel.state.read);
  const members = useHeard(channel, () => channel.state.members);
  // With new marks all messages are drawn anew, and colleagues come and go.
  return useUnchanged(readMarksOf({ read, members }, channel.ownId));
};
