import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatClient } from '../../platform/chat/ChatClient';

/** When the doctor last wrote in a channel or one of its threads, in milliseconds */
const written = new WeakMap<ChatChannel, number>();

/** Call this before the message goes: the channel tells of it, and its readers look then. */
export const noteWriting = (channel: ChatChannel) => void written.set(channel, Date.now());

const FREE = ['admin', 'channel_moderator'];

/**
 * When the doctor may write again, in milliseconds: in slow mode he waits after each message. The phone
 * may hear only after it that the mode has begun, or has ended.
 */
export const slowModeEnd = (channel: ChatChannel, { user }: Pick<ChatClient, 'user'>) => {
  const roles = [user?.role, channel.state.members[user?.id ?? '']?.role];
  if (roles.some((role) => FREE.includes(role ?? ''))) return 0;
  return (written.get(channel) ?? 0) + (channel.data.cooldown ?? 0) * 1000;
};
