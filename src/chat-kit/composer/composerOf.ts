import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { Composer } from './Composer';

const composers = new WeakMap<ChatChannel, Map<string | undefined, Composer>>();

/** The composer of a channel, or of the thread below one of its messages. */
export const composerOf = (channel: ChatChannel, parentId?: string) => {
  const held = composers.get(channel) ?? new Map<string | undefined, Composer>();
  composers.set(channel, held);
  const composer = held.get(parentId) ?? new Composer(channel, parentId);
  held.set(parentId, composer);
  return composer;
};
