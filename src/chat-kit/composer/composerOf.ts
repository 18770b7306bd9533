import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatClient } from '../../platform/chat/ChatClient';
import { Composer } from './Composer';

const composers = new WeakMap<ChatChannel, Map<string | undefined, Composer>>();

const composersOf = (channel: ChatChannel) => {
  const held = composers.get(channel) ?? new Map<string | undefined, Composer>();
  composers.set(channel, held);
  return held;
};

/** The composer of a channel, or of the thread below one of its messages. */
export const composerOf = (channel: ChatChannel, parentId?: string) => {
  const held = composersOf(channel);
  const composer = held.get(parentId) ?? new Composer(channel, parentId);
  held.set(parentId, composer);
  return composer;
};

const FREE = ['admin', 'channel_moderator'];

/** In slow mode the doctor waits after each message, in the channel and in its threads. */
export const startCooldown = (channel: ChatChannel, { user }: Pick<ChatClient, 'user'>) => {
  const { cooldown = 0 } = channel.data;
  const roles = [user?.role, channel.state.members[user?.id ?? '']?.role];
  if (cooldown <= 0 || roles.some((role) => FREE.includes(role ?? ''))) return;
  const cooldownEndsAt = Date.now() + cooldown * 1000;
  for (const { store } of composersOf(channel).values()) store.setState({ cooldownEndsAt });
};
