import { createStore } from 'zustand/vanilla';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatClient } from '../../platform/chat/ChatClient';
import { CHANNEL_ENDS } from '../../platform/chat/channelEnds';
import type { ChatEvent } from '../../platform/chat/records';
import type { ChatStore } from '../../platform/chatStore/ChatStore';
import { wait } from '../../utils/wait';

type State = {
  /** Absent until the first answer */
  channels?: ChatChannel[];
  /** Channels in which the doctor has unsent messages */
  unsent: ChatChannel[];
  error?: Error;
  /**
   * What is being loaded: the whole list, the list because the doctor has pulled it down, or the
   * next page
   */
  kind?: 'reload' | 'refresh' | 'loadChannels';
  hasNextPage: boolean;
};

const PAGE = 20;
const TRIES = 4;
const TRY_AGAIN_AFTER = 2000;
const REFRESH_AGAIN_AFTER = 5000;

const COMES = ['notification.added_to_channel', 'notification.message_new', 'channel.visible'];
const GOES = [...CHANNEL_ENDS, 'channel.hidden'];

const withFirst = (channels: ChatChannel[], channel: ChatChannel) => [
  channel,
  ...channels.filter((other) => other !== channel),
];

/**
 * The list of the doctor's channels, the latest first. It loads page by page and follows the
 * service's events. It runs from the sign-in on, whatever screen is open, so that new messages are
 * stored on the phone before a connection is lost.
 */
export class PagedChannels {
  readonly state = createStore<State>(() => ({ unsent: [], hasNextPage: false }));
  /** How many rows the doctor has scrolled past. A reload loads these, too, page by page. */
  passed = 0;
  private readonly client: ChatClient;
  private readonly offlineStore?: ChatStore;
  private readonly size: number;
  private lastLoad = 0;
  private lastRefresh = Date.now();
  /**
   * The connection (`client.line`) on which the list was loaded: while it lasts, no event is
   * missed.
   */
  private line?: object;
  /** Channels that moved to the top during a load: its answer may not contain that yet. */
  private movedUp: ChatChannel[] = [];

  constructor(client: ChatClient, offlineStore?: ChatStore, size = PAGE) {
    this.client = client;
    this.offlineStore = offlineStore;
    this.size = size;
  }

  /** Loads and listens until the returned function is called. */
  start() {
    const { client, offlineStore } = this;
    const subscriptions = [client.on((event) => this.hear(event))];
    for (const channel of Object.values(client.activeChannels)) this.findUnsent(channel);
    if (offlineStore) {
      subscriptions.push(
        offlineStore.onSyncStatusChange((isSynced) => {
          if (isSynced && this.line !== client.line) this.reloadList();
        }),
      );
      // Connected already: he has just signed in here, and the new store is slow to open.
      if (client.connection?.isHealthy) this.reloadList();
      this.readStored(offlineStore).then((hasStored) => {
        if (this.lastLoad === 0 && (!hasStored || offlineStore.getSyncStatus())) this.reloadList();
      });
    } else this.reloadList();
    return () => {
      this.lastLoad += 1;
      for (const subscription of subscriptions) subscription.unsubscribe();
    };
  }

  readonly reloadList = () => this.load('reload');

  readonly loadNextPage = async () => {
    const { kind, hasNextPage } = this.state.getState();
    if (hasNextPage && !kind) await this.load('loadChannels');
  };

  /** For pulling down the list, which is ignored if repeated too soon */
  readonly refreshList = async () => {
    const isTooSoon = Date.now() - this.lastRefresh < REFRESH_AGAIN_AFTER;
    if (isTooSoon && !this.state.getState().error) return;
    this.lastRefresh = Date.now();
    await this.load('refresh');
  };

  private async load(kind: NonNullable<State['kind']>) {
    this.lastLoad += 1;
    const mine = this.lastLoad;
    const isWanted = () => mine === this.lastLoad;
    this.movedUp = [];
    const { connection, line } = this.client;
    const isNextPage = kind === 'loadChannels';
    if (!isNextPage) this.line = connection?.isHealthy ? line : undefined;
    this.state.setState({ kind, error: undefined });
    const pages = new Map<number, ChatChannel[]>();
    try {
      for (const offset of isNextPage ? [this.length] : this.offsetsInUse()) {
        const page = await this.ask(offset, isWanted);
        if (!page) return;
        pages.set(offset, page);
      }
    } catch (failure) {
      const { message } = failure as Error;
      const error = new Error(
        `Maximum number of retries reached in queryChannels. Last error message is: ${message}`,
      );
      console.warn(error.message);
      this.line = undefined;
      this.state.setState({ kind: undefined, error });
      return;
    }
    const held = isNextPage ? (this.state.getState().channels ?? []) : [];
    const inOrder = [...pages].sort(([a], [b]) => a - b).map(([, page]) => page);
    const loaded = [...new Set([...held, ...inOrder.flat()])];
    this.state.setState({
      channels: this.movedUp.reduce(withFirst, loaded),
      kind: undefined,
      hasNextPage: inOrder.at(-1)?.length === this.size,
    });
  }

  private get length() {
    return this.state.getState().channels?.length ?? 0;
  }

  /** The pages as far as the doctor has scrolled: first those in sight, then those above */
  private offsetsInUse() {
    const { passed, size } = this;
    const count = Math.ceil((passed + size) / size);
    const offsets = Array.from({ length: count }, (_, page) => page * size);
    const inSight = Math.floor(passed / size);
    return [...offsets.slice(inSight), ...offsets.slice(0, inSight)];
  }

  /** Resolves with nothing if another load has begun meanwhile. */
  private async ask(offset: number, isWanted: () => boolean) {
    const { client, size } = this;
    for (let tries = 1; ; tries += 1) {
      try {
        const page = await client.queryChannels(
          { type: 'messaging', members: { $in: [client.userID ?? ''] } },
          { last_updated: -1 },
          { presence: true, state: true, watch: true, limit: size, offset },
        );
        return isWanted() ? page : undefined;
      } catch (failure) {
        await wait(TRY_AGAIN_AFTER);
        if (!isWanted()) return undefined;
        if (tries === TRIES) throw failure;
      }
    }
  }

  private hear(event: ChatEvent) {
    const { type, message, online, cid = event.channel?.cid } = event;
    const channel = this.client.activeChannels[cid ?? ''];
    if (channel) this.findUnsent(channel);
    if (type === 'message.new') {
      if (channel?.initialized && message?.type !== 'system') this.moveUp(channel);
    } else if (COMES.includes(type)) this.letIn(event).catch(this.reloadList);
    else if (GOES.includes(type)) this.remove(cid);
    else if (type === 'channel.truncated') this.reloadList();
    // Without a store that synchronises, reload what was missed.
    else if (type === 'connection.changed' && online && !this.offlineStore) this.reloadList();
  }

  private async letIn({ channel, channel_id, channel_type }: ChatEvent) {
    const [id = channel_id, type = channel_type] = [channel?.id, channel?.type];
    if (!id || !type) return;
    const newcomer = this.client.channel(type, id);
    // Without a subscription we know at most one message of this channel.
    if (!newcomer.initialized || newcomer.state.isBehind) await newcomer.watch();
    // Unless the channel has been removed again meanwhile
    if (!newcomer.hasEnded) this.moveUp(newcomer);
  }

  private moveUp(channel: ChatChannel) {
    this.movedUp.push(channel);
    const { channels } = this.state.getState();
    if (channels && channels[0] !== channel)
      this.state.setState({ channels: withFirst(channels, channel) });
  }

  private findUnsent(channel: ChatChannel) {
    const { unsent } = this.state.getState();
    const hasUnsent = channel.state.unsent.length > 0;
    if (hasUnsent === unsent.includes(channel)) return;
    const others = unsent.filter((other) => other !== channel);
    this.state.setState({ unsent: hasUnsent ? [channel, ...others] : others });
  }

  private remove(cid?: string) {
    const isOther = (listed: ChatChannel) => listed.cid !== cid;
    this.movedUp = this.movedUp.filter(isOther);
    this.state.setState({ channels: this.state.getState().channels?.filter(isOther) });
  }

  /** Shows the stored channels. Resolves with whether there are any. */
  private async readStored(store: ChatStore) {
    const stored = await store.getOwnChannels();
    if (stored.length === 0) return false;
    const channels = this.client.hydrateActiveChannels(stored);
    if (!this.state.getState().channels) this.state.setState({ channels });
    return true;
  }
}
