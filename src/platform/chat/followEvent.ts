/*
 * Brings a channel's state up to date with one event. followEvent looks the event's type up in a
 * table and runs the function found there; a type without an entry changes nothing. The functions
 * mostly replace records instead of altering them, and leave read marks and unread counts to
 * state.reads. Typing is the one thing that ends by itself: a timer sends a stop event back
 * through the channel.
 */
import type { ChatChannel } from './ChatChannel';
import { CHANNEL_ENDS } from './channelEnds';
import { formatChannel } from './formatChannel';
import { isNews } from './isNews';
import type { ChatEvent, ChatMember } from './records';

type Follow = (channel: ChatChannel, event: ChatEvent) => void;

/** In milliseconds: how long somebody counts as typing after his last key press */
const TYPING_TIME = 8000;
/**
 * The key is the start event that state.typing holds, so a timer can be found from there, and its
 * entry needs no removal once the event is dropped.
 */
const typingEnds = new WeakMap<ChatEvent, ReturnType<typeof setTimeout>>();

/**
 * Gives a new record and leaves the old one as it was, also when the id isn't in it.
 */
const without = <Value>(record: Record<string, Value>, id: string) => {
  const { [id]: _gone, ...others } = record;
  return others;
};

const stopTyping = ({ state }: ChatChannel, userId = '') => {
  const started = state.typing[userId];
  if (!started) return;
  // A timer left running would later end a newer start of the same user too early.
  clearTimeout(typingEnds.get(started));
  state.typing = without(state.typing, userId);
};

const hearMessage: Follow = (channel, { message }) => {
  if (!message) return;
  const { state } = channel;
  // Must come before the reads are told: the same message can arrive again, as his own does first
  // as sending and then as received, and the reads have to know which time is the first.
  const isNew = state.arrive(message);
  stopTyping(channel, message.user?.id);
  if (!isNews(message)) return;
  // Replies that are only in a thread and system notices have left above, so they neither move
  // this time nor reach the unread count.
  channel.data = { ...channel.data, last_message_at: message.created_at };
  state.reads.hear(message, isNew, state.known);
};

const renewMessage: Follow = ({ state }, { message }) => {
  if (message) state.renew(message);
};

/**
 * Channel data in events lacks the user's own rights, and may lack what he has hidden, so keep
 * these.
 */
const changeData: Follow = (channel, { channel: data }) => {
  if (!data) return;
  const { own_capabilities, hidden } = channel.data;
  // The event's values come last and win where it has them, so a hidden in the event replaces the
  // kept one. Everything else is taken from the event, and a field that it lacks is gone.
  channel.data = { own_capabilities, hidden, ...formatChannel(data) };
};

/** A new state object, so that readers notice that the members have changed. */
const changeMembers = (channel: ChatChannel, members: Record<string, ChatMember>) => {
  channel.state = channel.state.copy();
  channel.state.members = members;
  channel.data = { ...channel.data, member_count: Object.keys(members).length };
};

/** Removes the others' messages, which the doctor may no longer read. */
const endChannel: Follow = (channel, { received_at }) => {
  channel.initialized = false;
  channel.hasEnded = true;
  channel.state.truncate(new Date(received_at ?? Date.now()));
};

/**
 * Somebody who isn't among the loaded members is passed over. The read marks hold the user as
 * well, so they have to be changed along with the member.
 */
const changeUser: Follow = ({ state }, { user }) => {
  const member = user && state.members[user.id];
  if (!member) return;
  state.members = { ...state.members, [user.id]: { ...member, user } };
  state.reads.change(user.id, { user });
};

const follows: Record<string, Follow> = {
  'message.new': hearMessage,
  'message.updated': renewMessage,
  'message.deleted': renewMessage,
  'message.gone': ({ state }, { message_id = '' }) => state.removeMessage({ id: message_id }),
  'reaction.new': renewMessage,
  'reaction.updated': renewMessage,
  'reaction.deleted': renewMessage,

  'message.read': ({ state }, { user, received_at }) => {
    if (user) state.reads.markRead(user, received_at ?? new Date(), state.known);
  },

  'typing.start': (channel, event) => {
    const { user } = event;
    if (!user || user.id === channel.ownId) return;
    // Ends the earlier start first, so the time runs anew: with starts at 0 and 5 seconds, typing
    // ends at 13 seconds, not at 8.
    stopTyping(channel, user.id);
    const end = () => channel.hear({ ...event, type: 'typing.stop' });
    typingEnds.set(event, setTimeout(end, TYPING_TIME));
    channel.state.typing = { ...channel.state.typing, [user.id]: event };
  },
  'typing.stop': (channel, { user }) => stopTyping(channel, user?.id),

  'watchers.changed': ({ state }, { user, online }) => {
    if (!user) return;
    // Taken out even if he is online, and the count is made from the record, so the same news
    // twice counts him once.
    const others = without(state.watchers, user.id);
    state.watchers = online ? { ...others, [user.id]: user } : others;
    state.watcher_count = Object.keys(state.watchers).length;
  },

  'member.added': (channel, { member }) => {
    if (!member) return;
    const { user_id, user = { id: user_id }, created_at } = member;
    changeMembers(channel, { ...channel.state.members, [user_id]: member });
    channel.state.reads.join(user, created_at ?? new Date());
  },
  'member.updated': ({ state }, { member }) => {
    if (member) state.members = { ...state.members, [member.user_id]: member };
  },
  'member.removed': (channel, { member }) => {
    if (!member) return;
    changeMembers(channel, without(channel.state.members, member.user_id));
    channel.state.reads.leave(member.user_id);
  },

  'channel.updated': changeData,
  'channel.hidden': changeData,
  'channel.visible': changeData,
  'channel.truncated': (channel, event) => {
    changeData(channel, event);
    const time = event.channel?.truncated_at ?? event.received_at;
    const { state } = channel;
    state.truncate(new Date(time ?? Date.now()));
    // Comes after the cut, so that the count is made from the messages that are left.
    state.reads.recount(state.known);
  },
  'notification.message_new': changeData,
  ...Object.fromEntries(CHANNEL_ENDS.map((type) => [type, endChannel])),

  'user.presence.changed': changeUser,
  'user.updated': changeUser,
};

/** Applies an event to the state of its channel. */
export const followEvent: Follow = (channel, event) => follows[event.type]?.(channel, event);
