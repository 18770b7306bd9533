import { isUnread } from './isUnread';
import { isUnsent } from './isUnsent';
import { seenUntil } from './messageId';
import type { ChatMessage, ChatReadState, ChatUser, Time } from './records';

/** How many of these messages somebody hasn't read if he last read at this time */
const countUnread = (known: ChatMessage[], id: string, lastRead: Date) =>
  known.filter((message) => isUnread(message, lastRead, id)).length;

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
  private readonly findOwnId: () => string | undefined;

  constructor(findOwnId: () => string | undefined) {
    this.findOwnId = findOwnId;
  }

  /** Returns the states as they are by what the messages tell. */
  load(
    states: ChatReadState[],
    known: ChatMessage[],
    lastMessageAt: Time = new Date(0),
    isHonest = false,
  ) {
    this.countedUntil = new Date(lastMessageAt);
    const honest = isHonest ? states : states.map((state) => this.withoutUnseen(state, known));
    this.all = Object.fromEntries(honest.map((state) => [state.user.id, state]));
    this.addUnread(countUnread(known, this.ownId, this.countedUntil));
    return honest;
  }

  /** Only forwards: an event may be older than an answer, and an answer older than an event. */
  markRead(user: ChatUser, time: Time, known: ChatMessage[]) {
    const last_read = new Date(time);
    const held = this.all[user.id];
    if (held && new Date(held.last_read) >= last_read) return;
    const unread_messages = countUnread(known, user.id, last_read);
    this.all = { ...this.all, [user.id]: { user, last_read, unread_messages } };
  }

  /** A message has come. Whoever writes has read the others' messages. */
  hear(message: ChatMessage, isNew: boolean, known: ChatMessage[]) {
    const { user } = message;
    if (user && this.all[user.id]) this.markRead(user, seenUntil(message), known);
    const since = Math.max(Number(this.lastRead), Number(this.countedUntil));
    if (isNew && isUnread(message, new Date(since), this.ownId)) this.addUnread(1);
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

  /** The service takes all before a message for read by its writer, also what came while it waited. */
  private withoutUnseen(state: ChatReadState, known: ChatMessage[]): ChatReadState {
    const { id } = state.user;
    const told = new Date(state.last_read);
    const sent = known.findLast((message) => message.user?.id === id && !isUnsent(message));
    if (!sent || told > sent.created_at) return state;
    const held = Number(new Date(this.all[id]?.last_read ?? 0));
    const last_read = new Date(Math.min(Number(told), Math.max(held, Number(seenUntil(sent)))));
    // The service counts those after this time, of which only a part may be loaded.
    const before = known.filter((message) => message.created_at <= told);
    const unread_messages = state.unread_messages + countUnread(before, id, last_read);
    return { ...state, last_read, unread_messages };
  }

  private addUnread(number: number) {
    const unread = this.all[this.ownId]?.unread_messages ?? 0;
    if (number > 0) this.change(this.ownId, { unread_messages: unread + number });
  }
}
