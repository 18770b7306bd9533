import { isNews } from './isNews';
import { isUnsent } from './isUnsent';
import type { ChatMessage, ChatReadState, ChatUser, Time } from './records';

/** How many of these messages somebody hasn't read if he last read at this time */
const countUnread = (known: ChatMessage[], id: string, lastRead: Date) => {
  const isUnread = (message: ChatMessage) =>
    message.created_at > lastRead && message.user?.id !== id && isNews(message);
  return known.filter(isUnread).length;
};

/**
 * Up to when each member has read a channel, and how many messages he hasn't read. The service's
 * answers say both; what comes in between is counted here, among the messages that are `known`.
 * Answers and events may overtake each other.
 */
export class ReadStates {
  /** By user. Replaced with each change */
  all: Record<string, ChatReadState> = {};
  /** The time up to which the service's number of unread messages counts */
  private countedUntil = new Date(0);
  /**
   * The ids of messages that were written here since the app started. The service takes all before
   * them for read.
   */
  private readonly written = new Set<string>();
  private readonly findOwnId: () => string | undefined;

  constructor(findOwnId: () => string | undefined) {
    this.findOwnId = findOwnId;
  }

  load(states: ChatReadState[], known: ChatMessage[], lastMessageAt: Time = new Date(0)) {
    const held = this.all[this.ownId];
    this.all = Object.fromEntries(states.map((state) => [state.user.id, state]));
    this.countedUntil = new Date(lastMessageAt);
    const sent = known.findLast((message) => !isUnsent(message) && this.written.has(message.id));
    const { lastRead } = this;
    // What came while the last own message waited hasn't been seen.
    if (held && sent && lastRead <= sent.created_at && lastRead > new Date(held.last_read)) {
      const { last_read, unread_messages } = held;
      const unread = countUnread(known, this.ownId, new Date(last_read));
      this.change(this.ownId, { last_read, unread_messages: Math.max(unread_messages, unread) });
    } else this.addUnread(countUnread(known, this.ownId, this.countedUntil));
  }

  /** Only forwards: an event may be older than an answer, and an answer older than an event. */
  markRead(user: ChatUser, time: Time, known: ChatMessage[]) {
    const last_read = new Date(time);
    const held = this.all[user.id];
    if (held && new Date(held.last_read) >= last_read) return;
    const unread_messages = countUnread(known, user.id, last_read);
    this.all = { ...this.all, [user.id]: { user, last_read, unread_messages } };
  }

  /**
   * A message has come. Whoever writes has read the others' messages, but not those that come while
   * his own waits for a connection or an upload.
   */
  hear(message: ChatMessage, isNew: boolean, known: ChatMessage[]) {
    const { id, user, created_at } = message;
    const isFromHere = this.written.has(id);
    if (isUnsent(message)) {
      this.written.add(id);
      if (!isFromHere) this.readAll(known);
    } else if (user && this.all[user.id] && !isFromHere) this.markRead(user, created_at, known);
    const time = new Date(created_at);
    const isUnread = time > this.countedUntil && time > this.lastRead;
    if (isNew && isUnread && user?.id !== this.ownId) this.addUnread(1);
  }

  /** The time is that of a message, since the phone's clock may differ from the service's. */
  private readAll(known: ChatMessage[]) {
    const last = known.findLast((message) => !isUnsent(message));
    const last_read = new Date(Math.max(Number(this.lastRead), Number(last?.created_at ?? 0)));
    this.change(this.ownId, { last_read, unread_messages: 0 });
  }

  /** Once the older messages are gone, those that the doctor hasn't read are among the known ones. */
  recount(known: ChatMessage[]) {
    this.change(this.ownId, { unread_messages: countUnread(known, this.ownId, this.lastRead) });
  }

  join(user: ChatUser, time: Time) {
    const last_read = new Date(time);
    this.all = { [user.id]: { user, last_read, unread_messages: 0 }, ...this.all };
  }

  leave(id: string) {
    const { [id]: _gone, ...others } = this.all;
    this.all = others;
  }

  /** Ignores others than members. */
  change(id: string, change: Partial<ChatReadState>) {
    const held = this.all[id];
    if (held) this.all = { ...this.all, [id]: { ...held, ...change } };
  }

  private get ownId() {
    return this.findOwnId() ?? '';
  }

  private get lastRead() {
    return new Date(this.all[this.ownId]?.last_read ?? 0);
  }

  private addUnread(number: number) {
    const unread = this.all[this.ownId]?.unread_messages ?? 0;
    if (number > 0) this.change(this.ownId, { unread_messages: unread + number });
  }
}
