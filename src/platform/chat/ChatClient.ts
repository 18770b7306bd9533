import { ChatChannel } from './ChatChannel';
import { ChatSession } from './ChatSession';
import { CHANNEL_ENDS } from './channelEnds';
import { messageToSend } from './messageToSend';
import type {
  ChannelData,
  ChannelFilters,
  ChannelListOptions,
  ChannelQueryResult,
  ChatAppSettings,
  ChatEvent,
  ChatMessage,
  ChatUser,
  MessageToSend,
  NewChannelData,
  OwnUser,
  UserFilter,
} from './records';
import { takeOver } from './takeOver';

type MessageAnswer = { message: ChatMessage };
type MessageFilter = { pinned: true } | { 'attachments.type': { $in: string[] } };

/** So many messages come with each channel of a list: enough for the first screen. */
const LIST_PAGE = 15;

/** In milliseconds: the answer may contain thousands of missed events. */
const SYNC_TIME = 60_000;

/** The app's side of the chat service. It stores nothing on the phone. */
export class ChatClient extends ChatSession {
  /** By cid */
  activeChannels: Record<string, ChatChannel> = {};
  /**
   * A new object for each connection. Compare it to find out whether events may have been missed.
   */
  line = {};

  /** Returns the channel without a request. There is always one object for each channel. */
  channel(type: string, id?: string, data?: NewChannelData): ChatChannel;
  /** The channel of exactly these members, which the service may not have made yet. */
  channel(type: string, data: NewChannelData): ChatChannel;
  channel(type: string, first?: string | NewChannelData, data?: NewChannelData) {
    const [id, newData] = typeof first === 'string' ? [first, data] : [undefined, first];
    const channel = new ChatChannel(this, type, id, newData);
    const held = this.activeChannels[channel.cid];
    if (!held) this.activeChannels[channel.cid] = channel;
    return held ?? channel;
  }

  /** Called when the service has given a new channel its id. */
  renameChannel({ cid }: ChatChannel, newCid: string) {
    const { [cid]: channel, ...others } = this.activeChannels;
    if (channel) this.activeChannels = { [newCid]: channel, ...others };
  }

  async queryChannels(
    filter_conditions: ChannelFilters,
    sort: { last_updated?: 1 | -1 } = {},
    options: ChannelListOptions = {},
  ): Promise<ChatChannel[]> {
    const { line } = this;
    const query = { filter_conditions, sort, ...options, message_limit: LIST_PAGE };
    const request = this.rest.request<{ channels: ChannelQueryResult[] }>(
      'POST',
      'channels/query',
      query,
    );
    const { channels } = await takeOver(this, request, ({ channels }) => {
      for (const result of channels) {
        const channel = this.channelOf(result.channel);
        channel.load(result, { limit: LIST_PAGE }, { isLate: line !== this.line });
        if (options.watch) channel.initialized = true;
      }
    });
    // The doctor may have been taken out of one meanwhile.
    const lasting = channels.filter(({ channel }) => !this.channelOf(channel).hasEnded);
    const isLatestMessageSet = true;
    for (const result of lasting) {
      const queriedChannels = { channels: [result] };
      const event = { type: 'channels.queried', queriedChannels, isLatestMessageSet };
      this.channelOf(result.channel).hear(event);
    }
    const queriedChannels = { channels: lasting };
    this.dispatch({ type: 'channels.queried', queriedChannels, isLatestMessageSet });
    return lasting.map(({ channel }) => this.channelOf(channel));
  }

  /** Fills channels that have never been loaded with what the phone has stored. */
  hydrateActiveChannels(stored: ChannelQueryResult[]) {
    return stored.map((result) => {
      const channel = this.channelOf(result.channel);
      if (!channel.isLoaded) channel.hydrate(result);
      return channel;
    });
  }

  queryUsers(
    filter_conditions: UserFilter,
    sort: { name: 1 },
    options: { limit: number; offset: number; presence: boolean },
  ) {
    const query = { filter_conditions, sort, ...options };
    return this.rest.request<{ users: ChatUser[] }>('POST', 'users/query', query);
  }

  search(
    filter_conditions: { cid: { $in: string[] } },
    message_filter_conditions: MessageFilter,
    options: { limit: number; offset: number },
  ) {
    const query = { filter_conditions, message_filter_conditions, ...options };
    return this.rest.request<{ results: MessageAnswer[] }>('POST', 'search', query);
  }

  /**
   * Resolves with the events missed since that time, in order. They aren't passed to the listeners.
   */
  sync(channel_cids: string[], last_sync_at: string) {
    const missed = { channel_cids, last_sync_at };
    return this.rest.request<{ events: ChatEvent[] }>('POST', 'sync', missed, {
      timeout: SYNC_TIME,
    });
  }

  getAppSettings() {
    return this.rest.request<ChatAppSettings>('GET', 'app-settings');
  }

  registerDevice(id: string, push_provider: 'firebase', user_id: string, name: string) {
    const device = { id, push_provider, user_id, push_provider_name: name };
    return this.rest.request<void>('POST', 'devices', device);
  }

  updateMessage(message: (MessageToSend | ChatMessage) & { id: string }) {
    const body = { message: messageToSend(message) };
    return this.rest.request<MessageAnswer>('PATCH', pathOf(message.id), body);
  }

  /** The message stays, without its content. */
  deleteMessage(id: string) {
    return this.rest.request<MessageAnswer>('DELETE', pathOf(id));
  }

  pinMessage({ id }: ChatMessage) {
    return this.rest.request<MessageAnswer>('PATCH', pathOf(id), { pinned: true });
  }

  unpinMessage({ id }: ChatMessage) {
    return this.rest.request<MessageAnswer>('PATCH', pathOf(id), { pinned: false });
  }

  async muteUser(id: string) {
    this.learn((await this.rest.request<{ me: Partial<OwnUser> }>('PUT', `users/${id}/mute`)).me);
  }

  async unmuteUser(id: string) {
    this.learn(
      (await this.rest.request<{ me: Partial<OwnUser> }>('DELETE', `users/${id}/mute`)).me,
    );
  }

  /** He can't write in any chat until he is let again. */
  banUser(id: string) {
    return this.rest.request<unknown>('PUT', `users/${id}/ban`);
  }

  unbanUser(id: string) {
    return this.rest.request<unknown>('DELETE', `users/${id}/ban`);
  }

  override async disconnect() {
    for (const channel of Object.values(this.activeChannels)) channel.end();
    this.activeChannels = {};
    await super.disconnect();
  }

  /** Lets the channels follow an event without telling their listeners. */
  follow(event: ChatEvent) {
    for (const channel of this.concerned(event)) channel.follow(event);
  }

  override dispatch(event: ChatEvent) {
    for (const missed of event.missed ?? []) this.hearMissed(missed);
    for (const channel of this.concerned(event)) {
      channel.hear(event);
      if (CHANNEL_ENDS.includes(event.type)) this.forgetChannel(channel);
    }
    super.dispatch(event);
  }

  protected override onLineLost() {
    this.line = {};
    for (const channel of Object.values(this.activeChannels)) channel.loseLine();
  }

  /** The channels that an event is about */
  private concerned({ type, cid, channel, user }: ChatEvent) {
    const held = this.activeChannels[cid ?? channel?.cid ?? ''];
    if (held) return [held];
    return type.startsWith('user.')
      ? Object.values(this.activeChannels).filter(({ state }) => state.members[user?.id ?? ''])
      : [];
  }

  private hearMissed(event: ChatEvent) {
    const { type, cid = '', message } = event;
    const channel = this.activeChannels[cid];
    if (CHANNEL_ENDS.includes(type)) this.dispatch(event);
    else if (message && type === 'message.new') channel?.fillIn(message);
    else if (message) channel?.hear(event);
  }

  private channelOf({ type, id }: ChannelData) {
    return this.channel(type, id);
  }

  /**
   * Drops a channel that has ended, unless it is open or has unsent messages: the doctor may be
   * added again.
   */
  private forgetChannel({ cid, isOpen, state }: ChatChannel) {
    if (isOpen || state.unsent.length > 0) return;
    const { [cid]: _gone, ...others } = this.activeChannels;
    this.activeChannels = others;
  }
}

const pathOf = (id: string) => `messages/${encodeURIComponent(id)}`;
