/*
 * Fills a channel or a thread from the phone's store, then sends an event through the channel. The
 * reads go through `orNothing`, so a slow or failing store leaves out its part instead of
 * throwing. A channel that isn't loaded gets its stored record first, as the messages are added to
 * its state.
 */
import type { ChatChannel } from '../chat/ChatChannel';
import { findMessage } from '../chat/findMessage';
import type { MessagePaging } from '../chat/records';
import { orNothing } from './orNothing';
import type { StoreSession } from './StoreSession';

const PAGE = 25;

export type StoredPaging = Pick<MessagePaging, 'id_lt' | 'id_gte' | 'limit'>;

/** Adds to a channel what the phone has of it. */
export const showStoredMessages = async (
  { client, reads }: StoreSession,
  channel: ChatChannel,
  { limit = PAGE, ...paging }: StoredPaging,
) => {
  const { cid } = channel;
  if (!channel.isLoaded) {
    const [stored] = (await orNothing(reads.getChannels([cid], 0))) ?? [];
    // Asked again, because the channel may have been loaded during the wait.
    if (stored && !channel.isLoaded) channel.hydrate(stored);
  }
  const timeOf = (id = '') => findMessage(channel.state, id)?.created_at;
  const [before, from] = [timeOf(paging.id_lt), timeOf(paging.id_gte)];
  const [messages = [], completeUntil] = await Promise.all([
    orNothing(reads.getMessages(cid, { limit, before, from })),
    orNothing(reads.getCompleteUntil()),
  ]);
  // The service may have been faster, and knows better.
  if (!channel.initialized || !client.connection?.isHealthy)
    channel.state.loadStored(messages, { limit, ...paging }, completeUntil?.getTime());
  // Sent even if nothing was found or the stored messages were passed over.
  channel.hear({ type: 'channels.queried', cid });
};

/** Adds to a thread the newest that the phone has of it. */
export const showStoredReplies = async (
  { reads }: StoreSession,
  channel: ChatChannel,
  parentId: string,
  limit: number,
) => {
  const replies = await orNothing(reads.getReplies(channel.cid, parentId, limit));
  if (replies?.length) channel.state.loadReplies(parentId, replies, { limit: 0 });
  channel.hear({ type: 'replies.queried', cid: channel.cid });
};
