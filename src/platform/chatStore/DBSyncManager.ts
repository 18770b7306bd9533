import { logFailure } from '../../utils/logFailure';
import { withTimeout } from '../../utils/withTimeout';
import type { Subscription } from '../chat/Listenable';
import type { ChatEvent } from '../chat/records';
import { handleEventToSyncDB } from './handleEventToSyncDB';
import { orNothing } from './orNothing';
import type { PendingTasks } from './PendingTasks';
import type { StoreSession } from './StoreSession';

const DAY = 24 * 3600 * 1000;

/** In milliseconds: the service keeps its events for so long. */
const MEMORY = 30 * DAY;

/**
 * In milliseconds: after this, screens stop waiting for the store and ask the service themselves.
 */
const PATIENCE = 3000;
const TRY_AGAIN_AFTER = 10_000;

/** The number of events per write; in between, the screen can be redrawn. */
const PORTION = 500;

/** Brings the store up to date whenever the connection is back. */
export class DBSyncManager {
  private readonly session: StoreSession;
  private readonly tasks: PendingTasks;
  private syncStatus = false;
  /** The time up to which this tab has heard all events. Another tab may have stored later ones. */
  private heardUntil?: Promise<Date | undefined>;
  private listeners: ((isSynced: boolean) => void)[] = [];
  private subscription?: Subscription;
  private timer?: ReturnType<typeof setTimeout>;
  private isStopped = false;

  constructor(session: StoreSession, tasks: PendingTasks) {
    this.session = session;
    this.tasks = tasks;
  }

  /**
   * Whether the store has been brought up to date (or has taken too long) since the connection was
   * made
   */
  getSyncStatus() {
    return this.syncStatus;
  }

  onSyncStatusChange(listener: (isSynced: boolean) => void): Subscription {
    this.listeners = [...this.listeners, listener];
    return {
      unsubscribe: () => {
        this.listeners = this.listeners.filter((held) => held !== listener);
      },
    };
  }

  init() {
    const { client, reads } = this.session;
    this.loseLine();
    this.heardUntil = orNothing(reads.getLastSyncedAt());
    this.subscription = client.on(({ type, online }) => {
      if (type !== 'connection.closed' && type !== 'connection.changed') return;
      this.loseLine();
      this.setStatus(false);
      if (online) this.syncAndExecutePendingTasks();
    });
    if (client.connection?.isHealthy) this.syncAndExecutePendingTasks();
  }

  stop() {
    this.isStopped = true;
    this.subscription?.unsubscribe();
    this.listeners = [];
    clearTimeout(this.timer);
  }

  /**
   * The doctor's own tasks come first: otherwise the missed events would undo them on his screen.
   */
  private async syncAndExecutePendingTasks() {
    const { client } = this.session;
    const work = this.tasks.executePendingTasks().then(() => this.sync());
    await withTimeout(PATIENCE, work).catch(() => {});
    if (client.connection?.isHealthy) this.setStatus(true);
  }

  /** Notes in the store that events may be missing until the next synchronisation. */
  private loseLine() {
    const { userId } = this.session;
    this.session.write((writes) => writes.loseLine(userId)).catch(() => {});
  }

  /** Never rejects. After a failure nothing changes, and the next try starts from the same time. */
  private async sync() {
    clearTimeout(this.timer);
    try {
      await this.takeOverMissed();
    } catch (failure) {
      // The next doctor may have signed in on this client by the time of another try.
      if (this.isStopped) return;
      logFailure('The chat store is behind', failure);
      this.timer = setTimeout(() => {
        if (this.session.client.connection?.isHealthy) this.sync();
      }, TRY_AGAIN_AFTER);
    }
  }

  private async takeOverMissed() {
    const { client, reads, userId } = this.session;
    const { line } = client;
    // From this time on, events arrive by themselves. Taken from the service, since the phone's
    // clock may be wrong.
    const now = new Date(client.user?.last_active || Date.now());
    const cids = await reads.getAllChannelIds();
    const since = (await this.heardUntil) ?? (await reads.getLastSyncedAt());
    if (since && now.getTime() - since.getTime() > MEMORY)
      await this.session.write((writes) => writes.resetDB());
    else if (since && cids.length > 0)
      await this.takeOver((await client.sync(cids, since.toISOString())).events);
    // The connection was lost again meanwhile: the next synchronisation will set the time.
    if (line !== client.line) return;
    await this.session.write((writes) => writes.upsertUserSyncStatus(userId, now));
    this.heardUntil = Promise.resolve(now);
  }

  private async takeOver(missed: ChatEvent[]) {
    for (let start = 0; start < missed.length; start += PORTION)
      await this.session.write((writes) => {
        for (const event of missed.slice(start, start + PORTION))
          handleEventToSyncDB(writes, event);
      });
    this.session.client.dispatch({ type: 'events.missed', missed });
  }

  private setStatus(syncStatus: boolean) {
    this.syncStatus = syncStatus;
    for (const listener of this.listeners) listener(syncStatus);
  }
}
