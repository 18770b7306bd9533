/*
 * Acts on messages first check who asks and what was sent, then change the message that the
 * channel holds, and then tell the channel, with a view made for each viewer. Those on an existing
 * message find it by its id alone through findMessage, which lets only members of its channel
 * through. New and edited content both pass contentOf. Refusals are thrown before the message is
 * changed, so a refused act leaves it as it was and nobody hears of it.
 */
import { supportedReactions } from '../../src/chat-kit/message/reactions.ts';
import type { MessageToSend } from '../../src/platform/chat/records.ts';
import { show } from './channelActs.ts';
import { type Channel, channels, unreadOf } from './channels.ts';
import { pictureAddress, removeFiles } from './files.ts';
import { isNews, type Message, newMessage } from './messages.ts';
import { pushMessage } from './pushes.ts';
import { check, checkId, LASTING, NOT_ALLOWED, refuse } from './refusals.ts';
import { hasLine, tellChannel, tellOthers, tellUser } from './service.ts';
import { isBanned, userView, type Viewer } from './users.ts';
import { channelView, MAX_LENGTH, mayDo, messageView } from './views.ts';

// What anybody does with messages: a phone by a request, a colleague of the sandbox by himself.

const showMessage = (channel: Channel, type: string, message: Message) =>
  tellChannel(channel, type, (viewer) => ({ message: messageView(message, viewer) }), {
    messages: [message],
  });

export const announce = (channel: Channel, message: Message) => {
  const { cid } = channel;
  tellChannel(
    channel,
    'message.new',
    (viewer) => ({
      message: messageView(message, viewer),
      user: message.author ? userView(message.author, viewer) : undefined,
      total_unread_count: unreadOf(viewer.id),
    }),
    { time: message.created_at, messages: [message] },
  );
  // Service messages and answers that stay in their thread end here: they bring no hidden chat
  // back and push nothing.
  if (!isNews(message)) return;
  for (const member of channel.members.keys()) {
    // A hidden chat comes back with the next news, for the author as well, while a push goes only
    // to others who have no line open.
    if (channel.hiddenFor.has(member)) show(channel, member);
    if (member !== message.author && !hasLine(member)) pushMessage(channel, message, member);
  }
  tellOthers(channel, 'notification.message_new', (viewer) => ({
    cid,
    channel: channelView(channel, viewer),
    message: messageView(message, viewer),
    total_unread_count: unreadOf(viewer.id),
  }));
};

/**
 * The time before which the author may not write again, or 0 where he needn't wait, which any new
 * message is past. With a cooldown of 30, a message of 10:00:00 bars one at 10:00:29 and lets one
 * at 10:00:30 through. Answers and deleted messages count too, as both keep their author.
 */
const slowModeEnd = (channel: Channel, author: number) => {
  const role = channel.members.get(author)?.role ?? 'member';
  if (!channel.cooldown || role === 'admin' || role === 'channel_moderator') return 0;
  const [last] = channel.history.findLast((message) => message.author === author, 1);
  return last ? last.created_at.getTime() + channel.cooldown * 1000 : 0;
};

const ownFiles = (host: string, attachments: MessageToSend['attachments'] = []) => {
  // Cuts off the scheme and host under which the writer reached the service, and keeps the path
  // with its leading slash, so that the address doesn't depend on that host. Others, also those
  // with https, stay as they are.
  const short = (address?: string) =>
    address?.startsWith(`http://${host}/`) ? address.slice(`http://${host}`.length) : address;
  // Buttons are the service's own: a colleague's would answer nobody, whatever stands on them.
  return attachments.map(({ actions: _, giphy: __, ...file }) => {
    // Those of a search for moving pictures, which this chat doesn't have, are loaded whole.
    const type = /^(giphy|imgur)$/.test(file.type ?? '') ? 'image' : file.type;
    const [picture, asset] = [short(file.image_url), short(file.asset_url)];
    const shown = {
      ...file,
      type,
      image_url: pictureAddress(picture),
      asset_url: type === 'image' ? pictureAddress(asset) : asset,
      thumb_url: pictureAddress(short(file.thumb_url)),
    };
    // A picture stays one if pictureAddress has given an address for at least one of the two.
    // Otherwise it becomes a file under the address it was sent with, that of the picture before
    // that of the asset.
    if (type !== 'image' || shown.image_url || shown.asset_url) return shown;
    // Such as the bitmap of an ultrasound machine: it loads when somebody opens it.
    return {
      ...shown,
      type: 'file',
      title: file.title ?? file.fallback,
      asset_url: picture ?? asset,
    };
  });
};

/**
 * Shared by write and edit, and changes nothing itself, so both can call it before they touch a
 * message. A text of exactly MAX_LENGTH still passes. Mentions come as ids or as whole users: '7'
 * and { id: '7' } give a single 7, and nobody if 7 isn't a member. A quote is looked up in this
 * channel only.
 */
const contentOf = (channel: Channel, sent: MessageToSend, { host }: Viewer) => {
  const { text = '', attachments = [], mentioned_users = [], quoted_message_id } = sent;
  if (text.length > MAX_LENGTH) throw refuse(LASTING, 'The message is too large', 413);
  return {
    text,
    attachments: ownFiles(host, attachments),
    // Each once: whoever is mentioned comes along whole, to all members.
    mentioned: [
      ...new Set(mentioned_users.map((user) => Number(typeof user === 'string' ? user : user.id))),
    ].filter((user) => channel.members.has(user)),
    quoted: quoted_message_id ? channel.find(quoted_message_id) : undefined,
  };
};

/**
 * Looks through all channels and doesn't ask who wants to know: callers must check membership or
 * authorship themselves.
 */
const findAnywhere = (id: string) => {
  for (const channel of channels.values()) {
    const message = channel.find(id);
    if (message) return { channel, message };
  }
  return undefined;
};

export const checkBan = ({ id }: Viewer) => {
  if (isBanned(id)) throw refuse(NOT_ALLOWED, 'You have been banned', 403);
};

export const write = (channel: Channel, sent: MessageToSend, writer: Viewer) => {
  const known = sent.id ? findAnywhere(sent.id) : undefined;
  // A phone that sends the same message again gets the first one back, and nothing is announced
  // twice. This comes before the ban, the freeze and slow mode, which would otherwise refuse a
  // message that has long arrived.
  if (known) {
    const isOwn = known.message.author === writer.id && known.channel === channel;
    if (!isOwn) throw refuse(LASTING, 'The id is taken');
    return known.message;
  }
  checkBan(writer);
  if (channel.frozen) throw refuse(NOT_ALLOWED, 'The channel is frozen', 403);
  // The same time is measured against slow mode and then stands on the message.
  const created_at = channel.tick();
  if (created_at.getTime() < slowModeEnd(channel, writer.id))
    throw refuse(60, 'Slow mode: wait before you write again', 403);
  const { id = `${writer.id}-${crypto.randomUUID()}`, parent_id, show_in_channel } = sent;
  checkId(id);
  if (parent_id && !channel.find(parent_id)) throw refuse(LASTING, 'No such message to answer');
  const content = contentOf(channel, sent, writer);
  if (!content.text && content.attachments.length === 0) throw refuse(LASTING, 'Nothing to send');

  const { cid } = channel;
  const message = newMessage({
    id,
    cid,
    created_at,
    author: writer.id,
    parent_id,
    show_in_channel,
    ...content,
  });
  // Added before it is announced, so that the views and unread totals sent along are taken from a
  // channel that has it.
  channel.add(message);
  announce(channel, message);
  const parent = parent_id && channel.find(parent_id);
  // The parent goes out again after its answer, as the members have it from before there was one.
  if (parent) showMessage(channel, 'message.updated', parent);
  return message;
};

const touch = (channel: Channel, message: Message) => {
  message.updated_at = channel.tick();
};

/**
 * Whoever isn't a member gets the same 404 as for an id that doesn't exist, and so can't learn
 * that the message is there.
 */
export const findMessage = (id: string, account: number) => {
  const found = findAnywhere(id);
  if (found?.channel.members.has(account)) return found;
  throw refuse(LASTING, 'No such message', 404);
};

export const edit = (id: string, sent: MessageToSend, editor: Viewer) => {
  const { channel, message } = findMessage(id, editor.id);
  // What stands under a name is his own word, whoever leads the channel.
  check(message.author === editor.id && mayDo(channel, editor.id, 'update-own-message'));
  // He could go on talking in his earlier messages.
  checkBan(editor);
  if (message.type !== 'regular') throw refuse(LASTING, 'This message cannot be changed');
  const { text, attachments, mentioned, quoted } = contentOf(channel, sent, editor);
  message.text = text;
  // The text is replaced in any case, the other parts only if they were sent. An empty list counts
  // as sent and takes all attachments away. removeFiles compares with the former ones, so it has
  // to run before they are overwritten.
  if (sent.attachments) {
    removeFiles(editor.id, message.attachments, attachments);
    message.attachments = attachments;
  }
  if (sent.mentioned_users) message.mentioned = mentioned;
  if (sent.quoted_message_id) message.quoted = quoted;
  touch(channel, message);
  showMessage(channel, 'message.updated', message);
  return message;
};

export const pin = (id: string, isPinned: boolean, { id: account }: Viewer) => {
  const { channel, message } = findMessage(id, account);
  check(mayDo(channel, account, 'pin-message'));
  message.pinned_by = isPinned ? account : undefined;
  // Taken out first in either case, so that a message pinned twice is listed once and moves to the
  // end: with [a, b], pinning a gives [b, a].
  channel.pinned = channel.pinned.filter((other) => other !== message);
  if (isPinned) channel.pinned.push(message);
  touch(channel, message);
  showMessage(channel, 'message.updated', message);
  return message;
};

export const remove = (id: string, { id: account }: Viewer) => {
  const { channel, message } = findMessage(id, account);
  const isOwn = message.author === account;
  check(mayDo(channel, account, isOwn ? 'delete-own-message' : 'delete-any-message'));
  // Else nobody would know of the stranger whom he has let in for a minute, to read all that was said.
  check(message.type !== 'system');
  if (message.type === 'deleted') throw refuse(LASTING, 'The message is deleted already');
  // Before the attachments are emptied below, and in the name of the author, since somebody else
  // may be deleting his message.
  removeFiles(message.author, message.attachments);
  // The message keeps its id, author and place in the history and only loses its content. From
  // here on its type makes edit, react and a second removal refuse it.
  Object.assign(message, { type: 'deleted', text: '', plain: undefined, attachments: [] });
  message.deleted_at = channel.tick();
  touch(channel, message);
  channel.pinned = channel.pinned.filter((other) => other !== message);
  showMessage(channel, 'message.deleted', message);
  return message;
};

export const react = (id: string, type: string, isOnly: boolean, { id: user }: Viewer) => {
  const { channel, message } = findMessage(id, user);
  if (message.type === 'deleted') throw refuse(LASTING, 'The message is deleted');
  // All of them come with the message.
  if (!supportedReactions.some((known) => known.type === type))
    throw refuse(LASTING, 'No such reaction');
  const former = message.reactions.filter((reaction) => reaction.user === user);
  const isSame = former.some((reaction) => reaction.type === type);
  const reaction = { type, user, created_at: channel.tick() };
  // Reactions of others stay. His own of the same type always gives way to the new one, so he has
  // each type once at most; those of other types go only with isOnly. If he has A and B and sends
  // A, he keeps B and the new A, or with isOnly just A.
  message.reactions = message.reactions.filter(
    (other) => other.user !== user || (!isOnly && other.type !== type),
  );
  message.reactions.push(reaction);
  touch(channel, message);
  // Only a change to a type he didn't have counts as an update: from A to C with isOnly. Sending A
  // again is told as new.
  const hasReplaced = isOnly && former.length > 0 && !isSame;
  tellReaction(channel, message, hasReplaced ? 'reaction.updated' : 'reaction.new', user, type);
  return message;
};

export const unreact = (id: string, type: string, { id: user }: Viewer) => {
  const { channel, message } = findMessage(id, user);
  const others = message.reactions.filter((other) => other.user !== user || other.type !== type);
  // Equal lengths mean that nothing was filtered out: he had no such reaction.
  if (others.length === message.reactions.length) throw refuse(LASTING, 'No such reaction');
  message.reactions = others;
  touch(channel, message);
  tellReaction(channel, message, 'reaction.deleted', user, type);
  return message;
};

/**
 * Takes its time from updated_at, so touch has to come first. A removed reaction is no longer on
 * the message, hence the event describes it from the arguments.
 */
const tellReaction = (
  channel: Channel,
  message: Message,
  event: string,
  account: number,
  type: string,
) => {
  const time = message.updated_at.toISOString();
  const times = { created_at: time, updated_at: time };
  tellChannel(
    channel,
    event,
    (viewer) => {
      const user = userView(account, viewer);
      const reaction = { type, message_id: message.id, user_id: user.id, user, ...times };
      return { user, reaction, message: messageView(message, viewer) };
    },
    { messages: [message] },
  );
};

export const read = (channel: Channel, account: number) => {
  const time = channel.tick();
  // If markRead reports no change, nobody is told. Otherwise the channel learns who has read, and
  // the reader's own total goes to him alone.
  if (!channel.markRead(account, time)) return;
  tellChannel(channel, 'message.read', (viewer) => ({ user: userView(account, viewer) }), { time });
  tellUser(account, 'notification.mark_read', () => ({
    cid: channel.cid,
    total_unread_count: unreadOf(account),
  }));
};

/**
 * Passes the event on and stores nothing, so it takes no tick either.
 */
export const type = (channel: Channel, account: number, event: string, parent_id?: string) =>
  tellChannel(channel, event, (viewer) => ({ user: userView(account, viewer), parent_id }));
