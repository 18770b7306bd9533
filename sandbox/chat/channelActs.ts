import type { ChannelData } from '../../src/platform/chat/records.ts';
import { addChannel, type Channel, removeChannel, unreadOf } from './channels.ts';
import { removeFiles } from './files.ts';
import type { Message } from './messages.ts';
import { stopWatching, tellChannel, tellUser } from './service.ts';
import { userView, type Viewer } from './users.ts';
import { channelView, memberView } from './views.ts';

// What anybody does with channels and their members.

const tellShown = (channel: Channel, account: number, hidden: boolean) =>
  tellUser(account, hidden ? 'channel.hidden' : 'channel.visible', (viewer) => ({
    cid: channel.cid,
    channel_id: channel.id,
    channel_type: 'messaging',
    channel: { ...channelView(channel, viewer), hidden },
  }));

export const hide = (channel: Channel, account: number) => {
  channel.hiddenFor.add(account);
  tellShown(channel, account, true);
};

export const show = (channel: Channel, account: number) => {
  channel.hiddenFor.delete(account);
  tellShown(channel, account, false);
};

const tellAdded = (channel: Channel, account: number) =>
  tellUser(account, 'notification.added_to_channel', (viewer) => ({
    cid: channel.cid,
    channel: channelView(channel, viewer),
  }));

export const join = (channel: Channel, account: number) => {
  if (channel.members.has(account)) return;
  channel.addMember(account, channel.tick());
  tellChannel(
    channel,
    'member.added',
    (viewer) => ({
      member: memberView(channel, account, viewer),
      user: userView(account, viewer),
    }),
    // Any of them may have the keys that he needs.
    { toMembers: true },
  );
  tellAdded(channel, account);
};

export const leave = (channel: Channel, account: number) => {
  if (!channel.members.has(account)) return;
  const member = (viewer: Viewer) => memberView(channel, account, viewer);
  const last = member({ id: account, host: '' });
  channel.removeMember(account);
  stopWatching(channel, account);
  tellChannel(channel, 'member.removed', (viewer) => ({
    member: { ...last, user: userView(account, viewer) },
    user: userView(account, viewer),
  }));
  tellUser(account, 'notification.removed_from_channel', (viewer) => ({
    cid: channel.cid,
    channel: channelView(channel, viewer),
    total_unread_count: unreadOf(account),
  }));
};

/**
 * Callers send back the whole record, of which members change this alone. By `twillioId` a circle
 * finds its chat: one of them could lead all others into a chat that he rules.
 */
const CHANGEABLE = ['name', 'image'];

export const change = (channel: Channel, data: Partial<ChannelData>) => {
  const fields = Object.entries(data).filter(([name]) => CHANGEABLE.includes(name));
  channel.data = { ...channel.data, ...Object.fromEntries(fields) };
  tellChanged(channel);
};

export const tellChanged = (channel: Channel) => {
  channel.updated_at = channel.tick();
  tellChannel(channel, 'channel.updated', (viewer) => ({ channel: channelView(channel, viewer) }));
};

/** Whoever was taken out before still knows their addresses. */
const removeAllFiles = ({ history, replies }: Channel) => {
  const hasFiles = ({ attachments }: Message) => attachments.length > 0;
  const sent = history.findLast(hasFiles, Number.POSITIVE_INFINITY);
  for (const { author, attachments } of [...sent, ...replies.values()])
    removeFiles(author, attachments);
};

export const empty = (channel: Channel) => {
  removeAllFiles(channel);
  channel.truncate(channel.tick());
  tellChannel(
    channel,
    'channel.truncated',
    (viewer) => ({
      channel: channelView(channel, viewer),
      total_unread_count: unreadOf(viewer.id),
    }),
    { toMembers: true },
  );
};

export const close = (channel: Channel) => {
  removeAllFiles(channel);
  removeChannel(channel);
  tellChannel(
    channel,
    'channel.deleted',
    (viewer) => ({
      channel: channelView(channel, viewer),
      total_unread_count: unreadOf(viewer.id),
    }),
    { toMembers: true },
  );
};

export const open = (channel: Parameters<typeof addChannel>[0]) => {
  const opened = addChannel(channel);
  for (const member of opened.members.keys()) tellAdded(opened, member);
  return opened;
};
