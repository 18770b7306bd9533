import { wait } from '../../utils/wait';
import { isUnsent } from '../chat/isUnsent';
import type { Subscription } from '../chat/Listenable';
import type { ChatEvent, OwnUser } from '../chat/records';
import { handleEventToSyncDB } from './handleEventToSyncDB';
import type { StoreSession } from './StoreSession';

/** Events that come one upon the other are written together. */
const GATHERING_TIME = 100;

/** Writes down what the client hears. */
export class EventFeed {
  private readonly session: StoreSession;
  private subscription?: Subscription;
  private heard: { event: ChatEvent; next?: string }[] = [];
  private isWriting = false;
  /** As it was written last */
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
    // What this phone has done itself stands in the store already.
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
          // Before the first connection only his name is known.
          if (user?.mutes && user !== me) writes.putMe(user);
        });
      } catch (failure) {
        // The next synchronisation brings them again.
        console.warn('The chat store:', (failure as Error).message);
      }
    }
    this.isWriting = false;
  }

  /** The message right behind a page of older ones */
  private followerOf({ queriedChannels }: ChatEvent) {
    const [result, ...others] = queriedChannels?.channels ?? [];
    const last = result?.messages?.at(-1);
    const loaded = this.session.client.activeChannels[result?.channel.cid ?? '']?.state.messages;
    if (!last || !loaded || others.length > 0) return undefined;
    const place = loaded.findIndex(({ id }) => id === last.id);
    return loaded.find((message, index) => index > place && !isUnsent(message))?.id;
  }
}
