import { randomUUID } from 'expo-crypto';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatMessage, ChatUser, MessageToSend } from '../../platform/chat/records';

/** What the conversation shows of a message until the service has it. */
export const newMessage = (
  channel: ChatChannel,
  user: ChatUser | undefined,
  { mentioned_users = [], ...message }: MessageToSend,
): ChatMessage => {
  const { members, messages } = channel.state;
  return {
    ...message,
    id: randomUUID(),
    type: 'regular',
    status: 'sending',
    user,
    created_at: channel.timeForNew(),
    mentioned_users: mentioned_users.map((mentioned) =>
      typeof mentioned === 'string' ? (members[mentioned]?.user ?? { id: mentioned }) : mentioned,
    ),
    quoted_message: messages.find(({ id }) => id === message.quoted_message_id),
  };
};
