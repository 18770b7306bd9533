import { serverClock } from '../../utils/serverClock';
import { ChannelCalls } from './ChannelCalls';
import { ChannelState } from './ChannelState';
import type { ChatClient } from './ChatClient';
import { followEvent } from './followEvent';
import { formatChannel } from './formatChannel';
import { isUnsent } from './isUnsent';
import { KeyStrokes } from './KeyStrokes';
import { messageToSend } from './messageToSend';
import { PAGE } from './messageWindow';
import type {
  ChannelData,
  ChannelQueryResult,
  ChatEvent,
  ChatMessage,
  ChatRequestError,
  MessagePaging,
  MessageToSend,
  NewChannelData,
  OwnUser,
} from './records';
import { takeOver } from './takeOver';
import type { PageUse } from './takePage';

const directId = (members: string[]) =>
  `!members-${[...members].sort((a, b) => Number(a) - Number(b)).join(',')}`;

/** One channel as the signed-in user has it. */
export class ChatChannel extends ChannelCalls {
  readonly type: string;
  /** Absent on the channel of some members that the service hasn't made yet. */
  id?: string;
  cid: string;
  data: ChannelData;
  state: ChannelState;
  /** Whether the service sends this channel's events */
  initialized = false;
  /** Whether the data comes from the phone's store and hasn't been loaded from the service yet */
  offlineMode = false;
  /** The channel was deleted, or the doctor is no longer a member. He may be added again. */
  hasEnded = false;
  /** The doctor has signed out: this object isn't used any more. */
  disconnected = false;
  /** Whether it has ever been filled, from the service or the phone's store. */
  isLoaded = false;
  private readers = 0;
  private readonly client: ChatClient;
  private readonly newData?: NewChannelData;
  private readonly keys: KeyStrokes;

  constructor(client: ChatClient, type: string, id?: string, newData?: NewChannelData) {
    super(client.rest);
    this.client = client;
    this.type = type;
    this.id = id;
    this.newData = newData;
    this.cid = `${type}:${id ?? directId(newData?.members ?? [])}`;
    this.data = { id: id ?? '', type, cid: this.cid, name: newData?.name };
    this.state = new ChannelState(() => client.userID);
    this.keys = new KeyStrokes((event, parent_id) => this.sendTyping(event, parent_id));
  }

  /** Whether the loaded messages reach the newest one; only then new ones join them. */
  get isUpToDate() {
    return this.state.isUpToDate;
  }

  /** Whether somebody reads it. */
  get isOpen() {
    return this.readers > 0;
  }

  /** Loads the newest messages and from then on hears of all that happens. Makes a missing channel. */
  watch({ messages }: { messages?: { limit?: number } } = {}) {
    return this.fetch({ messages, watch: true });
  }

  /** A page joins the loaded messages, or takes their place around another one. Makes a missing channel. */
  query({ messages, watch }: { messages?: MessagePaging; watch?: boolean }) {
    return this.fetch({ messages, watch });
  }

  /** The newest messages, or those around one of them. */
  async loadMessages(target: string) {
    if (!this.id) return;
    const messages = target === 'latest' ? {} : { id_around: target };
    await this.fetch({ messages }, { staysInPlace: false });
  }

  /**
   * Loads what was missed without a connection. As long as the service hasn't sent this channel's
   * events, the loaded messages may have changed, too, and are loaded anew.
   */
  async catchUp() {
    if (!this.id) return undefined;
    const { lastSure, messages } = this.state;
    if (!lastSure) return this.watch();
    const held = this.initialized ? [lastSure] : messages.filter((message) => !isUnsent(message));
    try {
      const limit = held.length + PAGE;
      return await this.fetch({ messages: { id_gte: held[0]?.id, limit }, watch: true });
    } catch (failure) {
      // The history may have been deleted meanwhile, so the message to page from is gone.
      if (!(failure as ChatRequestError).response) throw failure;
      return this.fetch({ watch: true }, { staysInPlace: false });
    }
  }

  /**
   * Marks the channel as open until the returned function is called. Meanwhile, the messages that
   * the doctor is reading aren't replaced by newer ones, and the client keeps the channel.
   */
  open() {
    this.readers += 1;
    return () => {
      this.readers -= 1;
    };
  }

  async getReplies(parentId: string, { limit, id_lt }: { limit: number; id_lt?: string }) {
    const held = this.state.threads.get(parentId) ?? [];
    const start = held.findIndex(({ id }) => id === id_lt);
    // The service doesn't know unsent replies, so it can't page from them.
    const before = start < 0 ? id_lt : held.slice(start).find((reply) => !isUnsent(reply))?.id;
    const paging = { limit, ...(before && { id_lt: before }) };
    const query = new URLSearchParams(
      Object.entries(paging).map(([name, value]) => [name, String(value)]),
    );
    const path = `messages/${encodeURIComponent(parentId)}/replies?${query}`;
    const request = this.rest.request<{ messages: ChatMessage[] }>('GET', path);
    const answer = await takeOver(this, request, ({ messages }) =>
      this.state.loadReplies(parentId, messages, paging),
    );
    const { cid } = this;
    this.client.dispatch({ type: 'replies.queried', cid, queriedReplies: answer.messages });
    return answer;
  }

  getConfig() {
    return this.data.config ?? null;
  }

  lastRead() {
    const time = this.ownRead?.last_read;
    return time ? new Date(time) : null;
  }

  countUnread() {
    return this.ownRead?.unread_messages ?? 0;
  }

  get ownId() {
    return this.client.userID;
  }

  /** Whether the doctor has written a message. */
  isOwn({ user }: Pick<ChatMessage, 'user'>) {
    return user?.id === this.ownId;
  }

  /** The newest one that is known, also while an older part of the channel is loaded. */
  lastMessage() {
    return this.state.lastMessage;
  }

  muteStatus() {
    return { muted: this.client.mutedChannels.some(({ channel }) => channel.id === this.id) };
  }

  /** The time for a new message: after the last one, even if the phone's clock is wrong. */
  timeForNew() {
    const last = new Date(this.lastMessage()?.created_at ?? 0);
    return new Date(Math.max(serverClock.now(), last.getTime() + 1));
  }

  async sendMessage(message: MessageToSend | ChatMessage) {
    this.keys.stop().catch(() => {});
    const body = { message: messageToSend(message) };
    return this.request<{ message?: ChatMessage }>('POST', 'messages', body);
  }

  async markRead() {
    if (!this.id || !this.getConfig()?.read_events) return;
    const last = this.state.lastLoaded;
    await this.request('POST', 'read');
    if (!last) return;
    // The service tells nothing if it took all for read before the doctor had seen it. The very time of
    // his own message would count as that guess when the stored chat is opened again.
    const received_at = new Date(Number(last.created_at) + 1).toISOString();
    this.hear({ type: 'message.read', cid: this.cid, user: this.client.user, received_at });
  }

  /** For every key that the doctor presses in the composer. */
  async keystroke(parentId?: string) {
    if (this.id) await this.keys.press(parentId);
  }

  async mute() {
    this.client.learn((await this.request<{ me: Partial<OwnUser> }>('PUT', 'mute')).me);
  }

  async unmute() {
    this.client.learn((await this.request<{ me: Partial<OwnUser> }>('DELETE', 'mute')).me);
  }

  /** For the client: an event that concerns this channel. */
  hear(event: ChatEvent) {
    this.follow(event);
    this.tell(event);
  }

  /** The same without telling the listeners */
  follow(event: ChatEvent) {
    followEvent(this, event);
  }

  /** For the client: a new message that was missed. Those after the loaded ones are loaded later. */
  fillIn(message: ChatMessage) {
    if (this.state.fillIn(message)) this.tell({ type: 'message.missed', cid: this.cid });
  }

  /** For the client: an answer of the service. */
  load(result: ChannelQueryResult, paging?: MessagePaging, use?: PageUse) {
    this.data = formatChannel(result.channel);
    this.state.load(result, paging, { staysInPlace: this.isOpen, ...use });
    this.isLoaded = true;
    this.hasEnded = false;
    this.offlineMode = false;
  }

  /** For the client: what the phone has stored. Newer messages than these may be missing. */
  hydrate(result: ChannelQueryResult) {
    this.load(result, { limit: 0 }, { isStored: true });
    this.state.loseLine();
    this.offlineMode = true;
  }

  /**
   * For the client: the connection is lost, so events are missed from now on. The others no longer
   * see the doctor as typing.
   */
  loseLine() {
    this.state.loseLine();
    this.keys.stop().catch(() => {});
  }

  /** For the client: the user has signed out. */
  end() {
    this.disconnected = true;
    this.keys.end();
    this.state.typing = {};
  }

  private get ownRead() {
    return this.state.read[this.ownId ?? ''];
  }

  private async sendTyping(type: string, parent_id?: string) {
    await this.request('POST', 'typing', { type, parent_id });
  }

  private async fetch(query: { messages?: MessagePaging; watch?: boolean }, use?: PageUse) {
    const { client, type, newData } = this;
    const messages = { limit: PAGE, ...query.messages };
    const path = this.id ? `channels/${type}/${encodeURIComponent(this.id)}` : `channels/${type}`;
    const body = { ...query, data: newData, messages };
    const { line } = client;
    const request = this.rest.request<ChannelQueryResult>('POST', `${path}/query`, body);
    const result = await takeOver(this, request, (result) => {
      if (!this.id) this.settle(result.channel);
      this.load(result, messages, { ...use, isLate: line !== client.line });
      if (query.watch) this.initialized = true;
    });
    // The doctor may have been taken out of it meanwhile.
    if (this.hasEnded) return result;
    const queriedChannels = { channels: [result] };
    const isLatestMessageSet = this.isUpToDate;
    const event = { type: 'channels.queried', queriedChannels, isLatestMessageSet };
    this.hear(event);
    client.dispatch(event);
    return result;
  }

  /** The service has made the channel and named it. */
  private settle({ id, cid }: ChannelData) {
    this.client.renameChannel(this, cid);
    this.id = id;
    this.cid = cid;
  }
}
