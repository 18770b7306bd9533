/*
 * Turns a chat event into writes on the StoreWrites it is given and reads nothing back, so whether
 * a version is outdated or a channel unknown is left to that object. Answers to queries carry
 * their own lists and are handled first; other events are looked up by type in a table of small
 * functions, and a type without an entry changes nothing. The functions there can rely on a cid.
 */
import { isNews } from '../chat/isNews';
import { seenUntil } from '../chat/messageId';
import type { ChannelData, ChatEvent } from '../chat/records';
import type { StoreWrites } from './StoreWrites';

type Write = (writes: StoreWrites, event: ChatEvent & { cid: string }) => void;

/** It belongs to the count of unread messages, which events don't bring. */
const withoutLastMessage = ({ last_message_at, ...channel }: ChannelData) => channel as ChannelData;

const writeChannel: Write = (writes, { channel }) => {
  if (channel) writes.upsertChannelData(withoutLastMessage(channel));
};
const removeChannel: Write = (writes, { cid }) => writes.deleteChannel(cid);

const writeMember: Write = (writes, { cid, member }) => {
  if (member) writes.upsertMembers(cid, [member]);
};
/**
 * A new member also gets a read mark from the time of joining with nothing unread, so that older
 * messages don't count for him.
 */
const addMember: Write = (writes, event) => {
  writeMember(writes, event);
  const { user, created_at: last_read = '' } = event.member ?? {};
  if (user) writes.upsertReads(event.cid, [{ user, last_read, unread_messages: 0 }]);
};

/**
 * Only changes a message that is stored; with upsertMessages, an edit of one from an unloaded
 * older page would appear alone in the chat. The event's cid fills in where the message has none.
 */
const renewMessage: Write = (writes, { cid, message }) => {
  if (message) writes.updateMessage({ cid, ...message });
};

const addMessage: Write = (writes, { cid, message }) => {
  if (!message) return;
  writes.upsertMessages([{ cid, ...message }]);
  const { user } = message;
  const last_read = seenUntil(message);
  // Who writes has read the others.
  if (user && isNews(message)) writes.upsertReads(cid, [{ user, last_read, unread_messages: 0 }]);
};

const writesOf: Record<string, Write> = {
  'message.new': addMessage,
  'message.updated': renewMessage,
  'message.deleted': renewMessage,
  'reaction.new': renewMessage,
  'reaction.updated': renewMessage,
  'reaction.deleted': renewMessage,

  'message.read': (writes, { cid, user, received_at: last_read = '' }) => {
    if (user) writes.upsertReads(cid, [{ user, last_read, unread_messages: 0 }]);
  },

  'channel.updated': writeChannel,
  'channel.visible': writeChannel,
  'notification.added_to_channel': writeChannel,
  'notification.message_new': (writes, event) => {
    // The channel may be new here, and messages of an unknown channel are dropped, so it has to be
    // written before the message.
    writeChannel(writes, event);
    addMessage(writes, event);
  },
  'channel.hidden': removeChannel,
  'channel.deleted': removeChannel,
  'notification.removed_from_channel': removeChannel,
  'channel.truncated': (writes, { cid }) => writes.deleteMessagesForChannel(cid),

  'member.added': addMember,
  'member.updated': writeMember,
  'member.removed': (writes, { cid, member }) => {
    if (member) writes.deleteMember(cid, member);
  },
};

/** Keeps the phone's store in step with what happens, or has happened meanwhile. */
export const handleEventToSyncDB = (writes: StoreWrites, event: ChatEvent, next?: string) => {
  // Some events name their channel only within the channel data, hence the fallback. Without any
  // cid, only an answer with queriedChannels is written.
  const { type, queriedChannels, queriedReplies, cid = event.channel?.cid } = event;
  const { isLatestMessageSet } = event;
  if (queriedChannels) writes.upsertChannels(queriedChannels.channels, isLatestMessageSet, next);
  else if (cid && queriedReplies)
    writes.upsertMessages(queriedReplies.map((reply) => ({ cid, ...reply })));
  else if (cid) writesOf[type]?.(writes, { ...event, cid });
};
