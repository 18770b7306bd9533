import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { findMessage } from '../../platform/chat/findMessage';
import { mentionedUsers } from '../../platform/chat/mentionedUsers';
import { newMessageId } from '../../platform/chat/messageId';
import type { ChatMessage, ChatUser, MessageToSend } from '../../platform/chat/records';
import { newUUID } from '../../utils/newUUID';

/** What the conversation shows of a message until the service has it. */
export const newMessage = (
  channel: ChatChannel,
  user: ChatUser | undefined,
  message: MessageToSend,
): ChatMessage => ({
  ...message,
  id: newMessageId(user?.id, newUUID(), channel.state.known),
  type: 'regular',
  status: 'sending',
  user,
  created_at: channel.timeForNew(),
  mentioned_users: mentionedUsers(channel.state, message),
  quoted_message: findMessage(channel.state, message.quoted_message_id ?? ''),
});
