import { createHash } from 'node:crypto';
import { now } from '../clock.ts';
import { History, isNews, type Made, type Message } from './messages.ts';

type Role = 'owner' | 'admin' | 'moderator' | 'channel_moderator' | 'member';
export type Member = { role: Role; created_at: Date };
type Read = { last_read: Date; unread: number };

/** Two people, or any other set, always have the same direct channel, whoever opens it. */
export const directIdOf = (members: number[]) => {
  const names = members.toSorted((a, b) => a - b).join();
  return `!members-${createHash('sha256').update(names).digest('base64url')}`;
};

export const isDirectId = (id: string) => id.startsWith('!members-');

type NewChannel = {
  id: string;
  created_by: number;
  members: number[];
  created_at?: Date;
  data?: Record<string, unknown>;
  made?: Made;
  /** With talk of former days, which its authors have yet to encrypt */
  isSample?: boolean;
};

export class Channel {
  readonly id: string;
  readonly cid: string;
  readonly created_by: number;
  readonly created_at: Date;
  /** Name, picture and whatever else the app has put there */
  data: Record<string, unknown>;
  readonly members = new Map<number, Member>();
  readonly reads = new Map<number, Read>();
  readonly hiddenFor = new Set<number>();
  readonly history: History;
  readonly isSample: boolean;
  /** Also those that only show in their thread */
  readonly replies = new Map<string, Message>();
  pinned: Message[] = [];
  updated_at: Date;
  last_message_at?: Date;
  truncated_at?: Date;
  frozen = false;
  /** Seconds between two messages of one user */
  cooldown = 0;
  private lastTime = 0;

  constructor(channel: NewChannel) {
    const { id, created_by, members, created_at = now(), data = {}, made, isSample } = channel;
    this.id = id;
    this.cid = `messaging:${id}`;
    this.created_by = created_by;
    this.created_at = created_at;
    this.updated_at = created_at;
    this.data = data;
    this.history = new History(made);
    this.isSample = !!isSample;
    for (const member of new Set([created_by, ...members])) this.addMember(member, created_at);
  }

  get isDirect() {
    return isDirectId(this.id);
  }

  /** Also a direct chat may have been made with more, and left by some. */
  get isOfTwo() {
    return this.members.size === 2 && this.id === directIdOf([...this.members.keys()]);
  }

  /** The present, but later than everything that has happened here. */
  tick() {
    this.lastTime = Math.max(now().getTime(), this.lastTime + 1);
    return new Date(this.lastTime);
  }

  addMember(account: number, created_at: Date) {
    // Its maker comes first. When he comes back, somebody else leads it.
    const role = this.members.size === 0 ? 'owner' : 'member';
    this.members.set(account, { role, created_at });
    this.reads.set(account, { last_read: created_at, unread: 0 });
  }

  removeMember(account: number) {
    this.members.delete(account);
    this.reads.delete(account);
  }

  find(id: string) {
    return this.replies.get(id) ?? this.history.at(this.history.indexOf(id));
  }

  add(message: Message) {
    const { parent_id, show_in_channel, author = 0, created_at } = message;
    this.lastTime = Math.max(this.lastTime, created_at.getTime());
    if (parent_id) {
      this.replies.set(message.id, message);
      this.find(parent_id)?.replies.push(message);
    }
    if (!parent_id || show_in_channel) this.history.push(message);
    if (!isNews(message)) return;
    this.last_message_at = created_at;
    for (const [member, read] of this.reads) if (member !== author) read.unread += 1;
    this.markRead(author, created_at);
  }

  /** Whether he may not have seen the latest message before: writing counts as having read all. */
  markRead(account: number, time: Date) {
    const read = this.reads.get(account);
    if (!read) return false;
    this.reads.set(account, { last_read: time, unread: 0 });
    return read.unread > 0 || Number(read.last_read) <= Number(this.last_message_at ?? 0);
  }

  truncate(time: Date) {
    this.truncated_at = time;
    this.history.clear();
    this.replies.clear();
    this.pinned = [];
    for (const read of this.reads.values()) read.unread = 0;
  }
}

export const channels = new Map<string, Channel>();

const closed = new Set<string>();

export const removeChannel = ({ cid }: Channel) => {
  channels.delete(cid);
  closed.add(cid);
};

/**
 * Whoever was taken out of a channel still knows its id. In a new one of that name he would find what was
 * said there since, and could shut out its members by former keys. Direct ones always have the same two.
 */
export const wasClosed = (id: string) => closed.has(`messaging:${id}`) && !isDirectId(id);

export const addChannel = (channel: NewChannel) => {
  const added = new Channel(channel);
  channels.set(added.cid, added);
  return added;
};

export const channelsOf = (account: number) =>
  [...channels.values()].filter(({ members }) => members.has(account));

export const unreadOf = (account: number) =>
  channelsOf(account).reduce((sum, { reads }) => sum + (reads.get(account)?.unread ?? 0), 0);
