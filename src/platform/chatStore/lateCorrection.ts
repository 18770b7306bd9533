import type { ChatChannel } from '../chat/ChatChannel';
import { mentionedUsers } from '../chat/mentionedUsers';
import type { ChatMessage, ChatUser } from '../chat/records';
import type { PendingTask } from './PendingTask';

/**
 * When the doctor has edited a message that is gone by now, or is no longer a member of the
 * channel, his text stays as a message that couldn't be sent: he can copy, send or delete it.
 */
export const lateCorrection = (
  task: PendingTask,
  message: ChatMessage | undefined,
  channel: ChatChannel,
  user?: ChatUser,
): ChatMessage | undefined => {
  if (task.type !== 'update-message' || message?.type === 'regular') return undefined;
  const [correction] = task.payload;
  return {
    ...correction,
    // Of several corrections only the last one counts.
    id: `${task.messageId}-corrected`,
    cid: channel.cid,
    type: 'regular',
    user,
    status: 'failed',
    created_at: channel.timeForNew(),
    mentioned_users: mentionedUsers(channel.state, correction),
  };
};
