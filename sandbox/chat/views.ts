/*
 * Turns stored channels, messages, reactions and members into the plain records a chat client
 * reads, with account ids as strings and dates as ISO text. resultView puts a whole channel
 * together from channelView, memberView and messageView, and these lean on userView for the
 * people. The viewer is handed down through them: his host completes addresses, his id picks out
 * his own reactions, hidden state and capabilities. Nothing is stored here, so a view shows bans,
 * presence and mutes as they are at the moment of the call.
 */
import type {
  ChannelData,
  ChannelQueryResult,
  ChatAttachment,
  ChatMember,
  ChatMessage,
  ChatReaction,
  OwnUser,
} from '../../src/platform/chat/records.ts';
import { type Channel, unreadOf } from './channels.ts';
import type { Message, Reaction } from './messages.ts';
import { devicesOf, mutesOf, userView, type Viewer } from './users.ts';

/** Encrypted: a protocol of a dozen pages, twice as long as it was typed */
export const MAX_LENGTH = 60_000;

/**
 * Granted to whoever is in the channel, whatever his role.
 */
const EVERYBODY = [
  'delete-own-message',
  'flag-message',
  'quote-message',
  'read-events',
  'send-links',
  'send-message',
  'send-reaction',
  'send-reply',
  'send-typing-events',
  'update-own-message',
  'upload-file',
];
/**
 * Granted on top of those to a role other than 'member', but to nobody in a direct channel.
 */
const LEADERS = ['ban-channel-members', 'delete-any-message', 'pin-message'];

/**
 * resultView runs this over both lists to fill own_capabilities. In a group, a plain member gets
 * true for 'send-message' and false for 'pin-message'; a word in neither list is false for
 * everybody.
 */
export const mayDo = (channel: Channel, account: number, what: string) => {
  const role = channel.members.get(account)?.role;
  // Without an entry in members there is no role, and so not even the rights in EVERYBODY.
  if (!role) return false;
  const leads = role !== 'member' && !channel.isDirect;
  return EVERYBODY.includes(what) || (leads && LEADERS.includes(what));
};

/** Files of this server are named as the viewer's phone can reach them. */
const seenFrom = (host: string, { image_url, asset_url, thumb_url, ...rest }: ChatAttachment) => {
  // '/a.png' gets the scheme and host in front; an address without a leading slash, or a missing
  // one, passes unchanged.
  const full = (address?: string) =>
    address?.startsWith('/') ? `http://${host}${address}` : address;
  return {
    ...rest,
    image_url: full(image_url),
    asset_url: full(asset_url),
    thumb_url: full(thumb_url),
  };
};

/**
 * Takes the message and the viewer first, so that the function it returns can go straight into
 * map.
 */
const reactionView =
  (message_id: string, viewer: Viewer) =>
  (reaction: Reaction): ChatReaction => {
    const time = reaction.created_at.toISOString();
    return {
      type: reaction.type,
      message_id,
      score: 1,
      created_at: time,
      updated_at: time,
      user_id: String(reaction.user),
      user: userView(reaction.user, viewer),
    };
  };

/** Only what is seen of it in an answer: a long message may have a thousand of them. */
const quotedView = (message: Message, viewer: Viewer) => {
  const attachments = message.attachments.slice(-1);
  // Clearing quoted ends the recursion: messageView calls quotedView, which calls messageView
  // again, so a quote within a quote is not followed.
  const brief = { attachments, mentioned: [], reactions: [], replies: [], quoted: undefined };
  // brief has to come last to override the message's own fields. The spread makes a copy, so the
  // stored message keeps its lists.
  return messageView({ ...message, ...brief }, viewer);
};

/**
 * A deleted message keeps its id, author, times and reactions but loses text and attachments.
 * Reactions are counted by type: two 'like' and one 'love' give { like: 2, love: 1 }.
 */
export const messageView = (message: Message, viewer: Viewer): ChatMessage => {
  const { id, cid, type, text, reactions, replies, quoted, author, pinned_by } = message;
  const isGone = type === 'deleted';
  // Each author once: replies by 4, 7 and 4 give two participants, though reply_count is 3.
  // Replies without an author share the id 0.
  const people = [...new Set(replies.map((reply) => reply.author ?? 0))];
  return {
    id,
    cid,
    type,
    parent_id: message.parent_id,
    show_in_channel: message.show_in_channel,
    text: isGone ? '' : (text ?? ''),
    user: author ? userView(author, viewer) : undefined,
    created_at: message.created_at.toISOString(),
    updated_at: message.updated_at.toISOString(),
    deleted_at: message.deleted_at?.toISOString(),
    attachments: isGone ? [] : message.attachments.map((file) => seenFrom(viewer.host, file)),
    mentioned_users: message.mentioned.map((user) => userView(user, viewer)),
    reply_count: replies.length,
    thread_participants: people.map((user) => userView(user, viewer)),
    quoted_message_id: quoted?.id,
    quoted_message: quoted && quotedView(quoted, viewer),
    latest_reactions: reactions.map(reactionView(id, viewer)),
    own_reactions: reactions.filter(({ user }) => user === viewer.id).map(reactionView(id, viewer)),
    reaction_counts: Object.fromEntries(
      Object.entries(Object.groupBy(reactions, (reaction) => reaction.type)).map(([name, list]) => [
        name,
        list?.length ?? 0,
      ]),
    ),
    pinned: !!pinned_by,
    pinned_by: pinned_by ? userView(pinned_by, viewer) : undefined,
  };
};

/** As events carry it: without what depends on who looks. */
export const channelView = (channel: Channel, viewer: Viewer): ChannelData => ({
  ...channel.data,
  id: channel.id,
  type: 'messaging',
  cid: channel.cid,
  member_count: channel.members.size,
  created_by: userView(channel.created_by, viewer),
  created_by_id: String(channel.created_by),
  created_at: channel.created_at.toISOString(),
  updated_at: channel.updated_at.toISOString(),
  last_message_at: channel.last_message_at?.toISOString(),
  truncated_at: channel.truncated_at?.toISOString(),
  frozen: channel.frozen,
  cooldown: channel.cooldown,
  config: { read_events: true, max_message_length: MAX_LENGTH, commands: [] },
});

export const memberView = (channel: Channel, account: number, viewer: Viewer): ChatMember => {
  // An account that is not in the channel still gets a view: a plain member since the channel was
  // created.
  const { role = 'member', created_at = channel.created_at } = channel.members.get(account) ?? {};
  const time = created_at.toISOString();
  const user = userView(account, viewer);
  return {
    user_id: String(account),
    user,
    role,
    channel_role: role === 'member' ? 'channel_member' : 'channel_moderator',
    created_at: time,
    updated_at: time,
  };
};

/**
 * Adds to channelView what depends on who looks. The caller chooses the messages and watchers;
 * members and read marks are given in full.
 */
export const resultView = (
  channel: Channel,
  messages: Message[],
  watchers: number[],
  viewer: Viewer,
): ChannelQueryResult => ({
  channel: {
    ...channelView(channel, viewer),
    hidden: channel.hiddenFor.has(viewer.id),
    own_capabilities: [...EVERYBODY, ...LEADERS].filter((what) => mayDo(channel, viewer.id, what)),
  },
  members: [...channel.members.keys()].map((account) => memberView(channel, account, viewer)),
  messages: messages.map((message) => messageView(message, viewer)),
  read: [...channel.reads].map(([account, { last_read, unread }]) => ({
    user: userView(account, viewer),
    last_read: last_read.toISOString(),
    unread_messages: unread,
  })),
  watchers: watchers.map((account) => userView(account, viewer)),
  watcher_count: watchers.length,
});

/**
 * id says whose data it is, viewer for whom addresses are built.
 */
export const meView = (id: number, viewer: Viewer): OwnUser => ({
  ...userView(id, viewer),
  ...mutesOf(id, viewer),
  total_unread_count: unreadOf(id),
  devices: devicesOf(id),
});
