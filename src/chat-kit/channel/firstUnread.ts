import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { isUnread } from '../../platform/chat/isUnread';
import type { ChatStore } from '../../platform/chatStore/ChatStore';

/** So many messages are seen together, the newest included. */
export const SEEN_TOGETHER = 4;

/** The first message that the doctor hasn't read, or of those that came after a certain time */
export const oldestUnread = (channel: ChatChannel, since = channel.lastRead() ?? new Date(0)) =>
  channel.state.messages.find((message) => isUnread(message, since, channel.ownId));

/**
 * The oldest unread message, when the doctor would have to look for it, be it above others or above what
 * the chat itself says: ten who have joined since would hide an order, and it count as read. What he has
 * seen without a connection he couldn't mark as read.
 */
export const findFirstUnread = (channel: ChatChannel, seenUntil = new Date(0)) => {
  const lastRead = channel.lastRead();
  if (!lastRead || channel.countUnread() === 0) return undefined;
  const first = oldestUnread(channel, lastRead > seenUntil ? lastRead : seenUntil);
  const { messages } = channel.state;
  return first && messages.length - messages.indexOf(first) > SEEN_TOGETHER ? first.id : undefined;
};

/** In messages, also those that nobody has written */
export const PAGE = 25;

/**
 * Loads the messages around the first unread one, unless they are there. Without a connection the
 * phone's store gives those back to it.
 */
export const loadFirstUnread = async (channel: ChatChannel, store?: ChatStore) => {
  const since = channel.lastRead();
  const unread = channel.countUnread();
  if (!since || unread === 0) return;
  const { messages, reachesFirst } = channel.state;
  const [oldest] = messages;
  if (reachesFirst || (oldest && new Date(oldest.created_at) <= since)) return;
  const limit = Math.max(unread, PAGE);
  if (store) await store.loadMessages(channel, { id_lt: oldest?.id, limit });
  else await channel.query({ messages: { created_at_around: since } });
};
