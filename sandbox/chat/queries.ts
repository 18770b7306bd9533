import type { ChannelFilters, MessagePaging, UserFilter } from '../../src/platform/chat/records.ts';
import { accounts } from '../doctors/accounts.ts';
import { matches } from '../router.ts';
import { type Channel, channelsOf, directIdOf } from './channels.ts';
import type { Message } from './messages.ts';
import { LASTING, refuse } from './refusals.ts';

const numbers = (ids: string[]) => ids.map(Number);

const isListed = ({ id: own, members }: Channel, filter: ChannelFilters): boolean => {
  if ('$and' in filter)
    return filter.$and.every((part) => numbers(part.members.$in).some((id) => members.has(id)));
  // Not one of three whom one has left
  if ('distinct' in filter) return own === directIdOf([...new Set(numbers(filter.members))]);
  return !filter.members || numbers(filter.members.$in).some((id) => members.has(id));
};

/** By a message or an answer in a thread */
const lastUsed = ({ created_at, last_message_at, replies }: Channel) => {
  const answered_at = [...replies.values()].at(-1)?.created_at;
  return Math.max(Number(last_message_at ?? created_at), Number(answered_at ?? 0));
};

type List = { limit?: number; offset?: number; sort?: { last_updated?: 1 | -1 } };

export const listChannels = (
  account: number,
  filter: ChannelFilters,
  { limit = 10, offset = 0, sort }: List,
) => {
  const fits = (channel: Channel) => isListed(channel, filter) && !channel.hiddenFor.has(account);
  const direction = sort?.last_updated ?? -1;
  return channelsOf(account)
    .filter(fits)
    .sort((a, b) => direction * (lastUsed(a) - lastUsed(b)))
    .slice(offset, offset + limit);
};

const PAGE = 30;

const placeOf = ({ history }: Channel, id: string) => {
  const place = history.indexOf(id);
  if (place < 0) throw refuse(LASTING, 'No such message', 404);
  return place;
};

/** Oldest first */
export const pageOf = (channel: Channel, paging: MessagePaging = {}) => {
  const { history } = channel;
  const { limit = PAGE, id_lt, id_gte, id_around, created_at_around } = paging;
  const upTo = (end: number) => history.slice(end - limit, end);
  if (id_lt) return upTo(placeOf(channel, id_lt));
  if (id_gte) {
    const start = placeOf(channel, id_gte);
    return history.slice(start, start + limit);
  }
  if (!id_around && !created_at_around) return upTo(history.length);
  const middle = id_around
    ? placeOf(channel, id_around)
    : history.indexFrom(new Date(created_at_around ?? 0));
  return upTo(Math.min(middle + Math.ceil(limit / 2), history.length));
};

export const repliesOf = ({ replies }: Message, limit: number, before?: string | null) => {
  const end = before ? replies.findIndex(({ id }) => id === before) : replies.length;
  return replies.slice(Math.max(end - limit, 0), Math.max(end, 0));
};

export type MessageFilter = { pinned?: true; 'attachments.type'?: { $in: string[] } };

/** Newest first */
export const searchMessages = (
  found: Channel[],
  { pinned, 'attachments.type': types }: MessageFilter,
  { limit = 10, offset = 0 },
) => {
  const fits = (message: Message) =>
    (!pinned || !!message.pinned_by) &&
    (!types || message.attachments.some((file) => types.$in.includes(file.type ?? '')));
  return found
    .flatMap((channel) => {
      const messages = pinned ? channel.pinned : channel.history.findLast(fits, offset + limit);
      return messages.map((message) => ({ channel, message }));
    })
    .sort((a, b) => b.message.created_at.getTime() - a.message.created_at.getTime())
    .slice(offset, offset + limit);
};

export const findUsers = ({ id, name }: UserFilter, { limit = 20, offset = 0 }) =>
  accounts
    .filter((account) => !id.$nin.includes(String(account.id)))
    .filter((account) => matches(name?.$autocomplete, account.name))
    .sort((a, b) => a.name.localeCompare(b.name, 'vi'))
    .slice(offset, offset + limit);
