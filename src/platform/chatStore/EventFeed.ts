import { logFailure } from '../../utils/logFailure';
import { wait } from '../../utils/wait';
import { isUnsent } from '../chat/isUnsent';
import type { Subscription } from '../chat/Listenable';
import type { ChatEvent, OwnUser } from '../chat/records';
import { handleEventToSyncDB } from './handleEventToSyncDB';
import type { StoreSession } from './StoreSession';

/** In milliseconds: events that come within this time are written together. */
const GATHERING_TIME = 100;

/** Stores the chat events as they arrive. */
export class EventFeed {
  private readonly session: StoreSession;
  private subscription?: Subscription;
  private heard: { event: ChatEvent; next?: string }[] = [];
  private isWriting = false;
  /** The user's record as it was last stored */
  private me?: OwnUser;

  constructor(session: StoreSession) {
    this.session = session;
  }

  start() {
    this.subscription = this.session.client.on((event) => this.hear(event));
  }

  stop() {
    this.subscription?.unsubscribe();
    this.heard = [];
  }

  private hear(event: ChatEvent) {
    // What this phone has done itself is already stored.
    if (event.message?.status) return;
    this.heard.push({ event, next: this.followerOf(event) });
    if (!this.isWriting) this.write();
  }

  private async write() {
    this.isWriting = true;
    while (this.heard.length > 0) {
      await wait(GATHERING_TIME);
      const { heard, me } = this;
      const { user } = this.session.client;
      this.heard = [];
      this.me = user;
      try {
        await this.session.write((writes) => {
          for (const { event, next } of heard) handleEventToSyncDB(writes, event, next);
          // `mutes` is absent until the first connection, when only the name is known.
          if (user?.mutes && user !== me) writes.putMe(user);
        });
      } catch (failure) {
        // Nothing is lost: the next synchronisation brings these events again.
        logFailure('The chat store', failure);
      }
    }
    this.isWriting = false;
  }

  /**
   * When a page of older messages has been loaded: the id of the message that follows it, so that
   * the store knows that they join
   */
  private followerOf({ queriedChannels }: ChatEvent) {
    const [result, ...others] = queriedChannels?.channels ?? [];
    const last = result?.messages?.at(-1);
    const loaded = this.session.client.activeChannels[result?.channel.cid ?? '']?.state.messages;
    if (!last || !loaded || others.length > 0) return undefined;
    const place = loaded.findIndex(({ id }) => id === last.id);
    return loaded.find((message, index) => index > place && !isUnsent(message))?.id;
  }
}
