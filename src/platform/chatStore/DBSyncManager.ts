import { inTime } from '../../utils/inTime';
import type { Subscription } from '../chat/Listenable';
import type { ChatEvent } from '../chat/records';
import { handleEventToSyncDB } from './handleEventToSyncDB';
import { orNothing } from './orNothing';
import type { PendingTasks } from './PendingTasks';
import type { StoreSession } from './StoreSession';

const DAY = 24 * 3600 * 1000;

/** The service remembers no longer what has happened. */
const MEMORY = 30 * DAY;

/** Screens wait no longer for the store before they ask the service themselves. */
const PATIENCE = 3000;
const TRY_AGAIN_AFTER = 10_000;

/** So many events are written at once; in between the screen has its turn. */
const PORTION = 500;

/** Brings the store up to date whenever the connection is back. */
export class DBSyncManager {
  private readonly session: StoreSession;
  private readonly tasks: PendingTasks;
  private syncStatus = false;
  /** What has happened since then this tab may have missed, though another one has stored it. */
  private heardUntil?: Promise<Date | undefined>;
  private listeners: ((isSynced: boolean) => void)[] = [];
  private subscription?: Subscription;
  private timer?: ReturnType<typeof setTimeout>;

  constructor(session: StoreSession, tasks: PendingTasks) {
    this.session = session;
    this.tasks = tasks;
  }

  /** Whether the store has had its turn since the connection stands. */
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
    this.subscription?.unsubscribe();
    this.listeners = [];
    clearTimeout(this.timer);
  }

  /** First what the doctor has done, or what was missed would undo it on his screen. */
  private async syncAndExecutePendingTasks() {
    const { client } = this.session;
    const work = this.tasks.executePendingTasks().then(() => this.sync());
    await inTime(PATIENCE, work).catch(() => {});
    if (client.connection?.isHealthy) this.setStatus(true);
  }

  /** Whatever comes before the next synchronisation may leave a gap behind it. */
  private loseLine() {
    const { userId } = this.session;
    this.session.write((writes) => writes.loseLine(userId)).catch(() => {});
  }

  /** Never fails. After a failure everything stays, also the time from which on events are missed. */
  private async sync() {
    clearTimeout(this.timer);
    try {
      await this.takeOverMissed();
    } catch (failure) {
      console.warn('The chat store is behind:', (failure as Error).message);
      this.timer = setTimeout(() => {
        if (this.session.client.connection?.isHealthy) this.sync();
      }, TRY_AGAIN_AFTER);
    }
  }

  private async takeOverMissed() {
    const { client, reads, userId } = this.session;
    const { line } = client;
    // From here on events come by themselves. It is the service's clock: the phone's may be wrong.
    const now = new Date(client.user?.last_active || Date.now());
    const cids = await reads.getAllChannelIds();
    const since = (await this.heardUntil) ?? (await reads.getLastSyncedAt());
    if (since && now.getTime() - since.getTime() > MEMORY)
      await this.session.write((writes) => writes.resetDB());
    else if (since && cids.length > 0)
      await this.takeOver((await client.sync(cids, since.toISOString())).events);
    // What was missed since it was lost again is for the next one.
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
