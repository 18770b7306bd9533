import { findMessage } from './findMessage';
import { isUnsent } from './isUnsent';
import {
  arrive,
  emptyWindow,
  fillIn,
  isSure,
  lastOf,
  loseLine,
  type MessageWindow,
  merge,
  remove,
  renew,
  sizeOf,
  timeOf,
  withOwn,
  without,
} from './messageWindow';
import { OwnChanges } from './OwnChanges';
import { ReadStates } from './ReadStates';
import type {
  ChannelQueryResult,
  ChatEvent,
  ChatMember,
  ChatMessage,
  ChatUser,
  MessagePaging,
} from './records';
import { type PageUse, takePage } from './takePage';
import { takeStored } from './takeStored';

const isSent = (message: ChatMessage) => !isUnsent(message);

const isFailed = ({ status }: ChatMessage) => status === 'failed';

const isInChannel = ({ parent_id, show_in_channel }: ChatMessage) => !parent_id || show_in_channel;

/** Replies of a thread as a window: they always reach the newest one. */
const inThread = (replies: ChatMessage[] = []): MessageWindow => ({
  ...emptyWindow,
  messages: replies,
  reachesFirst: true,
});

/** What is on its way stands at the end of a thread, too. */
const inOrder = (replies: ChatMessage[]) =>
  withOwn(inThread(replies.filter(isSent)), replies.filter(isUnsent));

const byUser = <Entry>(entries: Entry[], idOf: (entry: Entry) => string) =>
  Object.fromEntries(entries.map((entry) => [idOf(entry), entry]));

/**
 * All that we know about a channel. Lists and records are replaced, never changed in place, so that
 * an unchanged object means unchanged content.
 */
export class ChannelState {
  /**
   * The messages to show, oldest first, including replies that are also shown in the channel.
   * Messages that are being sent stand at the end, whatever part is loaded.
   */
  messages: ChatMessage[] = emptyWindow.messages;
  /** Replies by the id of the message that they answer */
  threads: ReadonlyMap<string, ChatMessage[]> = new Map();
  members: Record<string, ChatMember> = {};
  /** The latest "typing.start" of everybody else who types */
  typing: Record<string, ChatEvent> = {};
  watchers: Record<string, ChatUser> = {};
  watcher_count = 0;
  readonly reads: ReadStates;
  readonly changes = new OwnChanges();
  private window = emptyWindow;
  /**
   * The doctor's own messages that aren't in the loaded part: unsent ones, and sent ones whose
   * place isn't loaded
   */
  private own: ChatMessage[] = [];

  private readonly findOwnId: () => string | undefined;

  constructor(findOwnId: () => string | undefined) {
    this.findOwnId = findOwnId;
    this.reads = new ReadStates(findOwnId);
  }

  copy() {
    return Object.assign(new ChannelState(this.findOwnId), this);
  }

  get read() {
    return this.reads.all;
  }

  /** All messages that we know, also those that don't join the loaded part yet */
  get known() {
    return [...this.messages, ...this.window.apart];
  }

  get isUpToDate() {
    return this.window.reachesNewest;
  }

  /** Whether the first message of the channel is loaded. */
  get reachesFirst() {
    return this.window.reachesFirst;
  }

  /** The newest loaded message that the service has */
  get lastLoaded() {
    return this.window.messages.at(-1);
  }

  /** The newest message up to which there is no gap */
  get lastSure() {
    return this.window.messages.findLast(isSure(this.window));
  }

  /** The first message after a possible gap */
  get firstUnsure() {
    const isHeld = isSure(this.window);
    return this.window.messages.find((message) => !isHeld(message));
  }

  /** Whether messages may have been missed and not loaded since */
  get isBehind() {
    return this.window.lostAfter !== undefined;
  }

  get lastMessage() {
    const [last, own] = [lastOf(this.window), this.own.at(-1)];
    return timeOf(own) > timeOf(last) ? own : last;
  }

  /** The doctor's unsent messages in the channel and its threads, shown or not */
  get unsent() {
    const unsent = [this.messages, this.own, ...this.threads.values()].flat();
    // An answer may stand in its thread and in the channel.
    return [...new Map(unsent.filter(isUnsent).map((message) => [message.id, message])).values()];
  }

  /** Whether the doctor has to see to a text that couldn't be sent. */
  get hasFailed() {
    return this.changes.hasRefusedText() || this.unsent.some(isFailed);
  }

  /** The same for the answers to a message, loaded or not */
  hasFailedIn(parentId: string) {
    return this.changes.hasRefusedText(parentId) || !!this.threads.get(parentId)?.some(isFailed);
  }

  removeMessage({ id }: { id: string }) {
    this.changes.expect(id, {});
    this.change((window) => remove(window, (message) => message.id === id));
  }

  /** Adds a new message. Returns whether it wasn't known yet. */
  arrive(raw: ChatMessage) {
    const message = this.changes.apply(raw);
    const held = isUnsent(message) && findMessage(this, message.id);
    // A late "sending" state must not replace a message that has been sent.
    if (held && isSent(held)) return false;
    const size = sizeOf(this.window);
    if (isInChannel(message)) {
      const isOwn =
        isUnsent(message) || this.own.some((own) => own.id === message.id && isUnsent(own));
      this.hold(
        isUnsent(message) ? this.window : arrive(this.window, message),
        isOwn ? merge(this.own, [message]) : this.own,
      );
    }
    this.addReply(message);
    return sizeOf(this.window) > size;
  }

  /**
   * Adds a message that was missed, if it stands between loaded ones or in a loaded thread. Returns
   * whether it did.
   */
  fillIn(raw: ChatMessage) {
    const { window, threads } = this;
    const message = this.changes.apply(raw);
    if (isInChannel(message)) this.hold(fillIn(window, message));
    if (threads.get(message.parent_id ?? '')?.some(isSent)) this.addReply(message);
    return this.window !== window || this.threads !== threads;
  }

  /** Updates a message that we hold; ignores others. */
  renew(raw: ChatMessage) {
    const message = this.changes.apply(raw);
    this.change((window) => renew(window, message));
  }

  /** The history was deleted up to this time. Unsent messages stay. */
  truncate(time: Date) {
    const isGone = (message: ChatMessage) => message.created_at <= time && !isUnsent(message);
    this.change((window) => remove(window, isGone));
  }

  /**
   * Forget the replies: those that come without a connection would leave a gap inside the thread,
   * which has no `lostAfter`.
   */
  loseLine() {
    this.hold(loseLine(this.window));
    this.changeThreads((replies) => replies.filter(isUnsent));
    this.typing = {};
  }

  load(result: ChannelQueryResult, paging?: MessagePaging, use?: PageUse) {
    const { channel, messages, members, read, watchers, watcher_count } = result;
    if (channel.truncated_at) this.truncate(new Date(channel.truncated_at));
    if (messages) {
      const window = takePage(this.window, messages.map(this.changes.apply), paging, use);
      // Drop own messages that have been sent: they are at their place in the history, loaded or
      // not.
      this.hold(window, paging?.id_lt ? this.own : without(this.own, isSent));
    }
    if (members) this.members = byUser(members, ({ user_id }) => user_id);
    // The phone stores this result.
    if (read)
      result.read = this.reads.load(read, this.known, channel.last_message_at, use?.isStored);
    if (watchers) this.watchers = byUser(watchers, ({ id }) => id);
    this.watcher_count = watcher_count ?? this.watcher_count;
  }

  /** Adds messages from the phone's store, which is complete up to `completeUntil`. */
  loadStored(messages: ChatMessage[], paging: MessagePaging, completeUntil?: number) {
    this.hold(takeStored(this.window, messages.map(this.changes.apply), paging, completeUntil));
  }

  loadReplies(parentId: string, replies: ChatMessage[], paging: MessagePaging) {
    const held = this.threads.get(parentId) ?? [];
    const sent = inThread(held.filter(isSent));
    const window = takePage(sent, replies.map(this.changes.apply), paging);
    const unsent = held.filter(
      (reply) => isUnsent(reply) && !window.messages.some(({ id }) => id === reply.id),
    );
    this.threads = new Map(this.threads).set(parentId, inOrder([...window.messages, ...unsent]));
  }

  private addReply(message: ChatMessage) {
    const { parent_id } = message;
    if (!parent_id) return;
    const { messages } = arrive(inThread(this.threads.get(parent_id)), message);
    this.threads = new Map(this.threads).set(parent_id, inOrder(messages));
  }

  /** Sets the window and the own messages, without those that the window contains. */
  private hold(window: MessageWindow, written = this.own) {
    const { messages } = window;
    const own = without(written, ({ id }) => messages.some((message) => message.id === id));
    const isOther = messages !== this.window.messages || own !== this.own;
    if (isOther || window.reachesFirst !== this.window.reachesFirst)
      this.messages = own.length > 0 ? withOwn(window, own) : messages;
    this.window = window;
    this.own = own;
  }

  private change(change: (window: MessageWindow) => MessageWindow) {
    this.hold(change(this.window), change(inThread(this.own)).messages);
    this.changeThreads((replies) => change(inThread(replies)).messages);
  }

  private changeThreads(change: (replies: ChatMessage[]) => ChatMessage[]) {
    const changed = [...this.threads].map(([id, held]) => {
      const replies = change(held);
      return [id, replies === held ? held : inOrder(replies)] as const;
    });
    if (changed.some(([id, replies]) => replies !== this.threads.get(id)))
      this.threads = new Map(changed);
  }
}
