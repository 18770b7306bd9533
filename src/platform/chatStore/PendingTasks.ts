import { wait } from '../../utils/wait';
import { withTimeout } from '../../utils/withTimeout';
import { findMessage } from '../chat/findMessage';
import { isUnsent } from '../chat/isUnsent';
import type { ChatMessage } from '../chat/records';
import { carryOut, type Outcome } from './carryOut';
import { FileSender } from './FileSender';
import type { PendingTask, StoredTask } from './PendingTask';
import type { StoreSession } from './StoreSession';
import { TaskStore } from './TaskStore';
import { uploadWaiting } from './uploadWaiting';
import { withLock } from './withLock';

/**
 * In milliseconds: the longest wait for the store. In a browser another tab owns the file, and may
 * be asleep.
 */
const WRITING_TIME = 2000;

/** In milliseconds, between tasks that were waiting for the connection */
const PAUSE = 500;

const FIRST_RETRY = 2000;
const LAST_RETRY = 60_000;

/**
 * The queue of everything that the doctor does in the chat. Each task is stored on the phone until
 * the service has it, and reaches it once and in order, even if the connection is lost or the app
 * ends.
 *
 * Order: the tasks in a channel are carried out one after the other. Only a message whose files
 * aren't uploaded yet lets the others pass. Channels don't wait for each other.
 *
 * Retries: what the service refuses isn't tried again. After any other failure, everything that is
 * left is tried again: when the connection is back, and after pauses that grow until a task
 * succeeds.
 */
export class PendingTasks {
  readonly files: FileSender;
  private readonly session: StoreSession;
  private readonly stored: TaskStore;
  private retryAfter = FIRST_RETRY;
  private timer?: ReturnType<typeof setTimeout>;

  constructor(session: StoreSession) {
    this.session = session;
    this.stored = new TaskStore(session);
    this.files = new FileSender(session.files);
    // Another tab may be closed before it has finished its tasks.
    session.followTabs(() => this.tryLater());
  }

  /**
   * Adds a task, with the message as it will look afterwards. Resolves as soon as the task is safe:
   * stored or, if that fails, carried out. Rejects if neither works.
   */
  async queueTask(task: PendingTask, message?: ChatMessage, wasDraft?: boolean) {
    const isStored = this.stored.add(task, message, wasDraft);
    isStored.then(() => this.workIn(task.channelId, task.messageId)).catch(() => this.tryLater());
    try {
      await withTimeout(WRITING_TIME, isStored);
    } catch (failure) {
      console.warn('The chat store:', (failure as Error).message);
      this.show(task, await this.carryOutUnstored(task, message));
    }
  }

  /** Carries out all tasks. Never rejects: what fails now is tried again later. */
  async executePendingTasks() {
    clearTimeout(this.timer);
    this.timer = undefined;
    try {
      const tasks = await this.session.reads.getPendingTasks();
      if (tasks.length === 0) this.retryAfter = FIRST_RETRY;
      const channels = [...new Set(tasks.map(({ channelId }) => channelId))];
      await Promise.all(channels.map((channelId) => this.workIn(channelId)));
    } catch {
      this.tryLater();
    }
  }

  stop() {
    clearTimeout(this.timer);
  }

  private tryLater() {
    if (this.session.isOver || this.timer) return;
    this.timer = setTimeout(() => this.executePendingTasks(), this.retryAfter);
    this.retryAfter = Math.min(2 * this.retryAfter, LAST_RETRY);
  }

  /**
   * With a `messageId`, only that message's files are uploaded: failed uploads of others wait for
   * the next retry.
   */
  private workIn(channelId: string, messageId?: string) {
    const goOn = () => void this.executeIn(channelId).catch(() => this.tryLater());
    const waiting = { channelId, messageId };
    uploadWaiting(this.session, this.files, waiting, goOn).catch(() => this.tryLater());
    return this.executeIn(channelId);
  }

  private executeIn(channelId: string) {
    const { reads, userId } = this.session;
    return withLock(`chat of ${userId} in ${channelId}`, async () => {
      while (true) {
        const task = (await reads.getPendingTasks(channelId)).find(({ hasFiles }) => !hasFiles);
        if (!task || this.session.isOver) return;
        await this.execute(task);
        if (Date.now() - Date.parse(task.createdAt) > FIRST_RETRY) await wait(PAUSE);
      }
    });
  }

  private async execute(task: StoredTask) {
    const isMessage = task.type === 'send-message';
    const outcome = await (isMessage ? this.sendOnce(task) : carryOut(this.session, task));
    this.retryAfter = FIRST_RETRY;
    this.show(task, await this.stored.settle(task, outcome));
  }

  /**
   * An event may bring the sent message before its answer does, or although that is lost. The
   * stored message is then newer than the answer.
   */
  private async sendOnce(task: StoredTask): Promise<Outcome> {
    const { reads } = this.session;
    const stored = await reads.getMessage(task.messageId);
    if (stored?.status !== 'sending') return { message: stored };
    const outcome = await carryOut(this.session, task, stored);
    const since = await reads.getMessage(task.messageId);
    return since && since.status !== 'sending' ? { message: since } : outcome;
  }

  private async carryOutUnstored(task: PendingTask, message?: ChatMessage): Promise<Outcome> {
    const { session } = this;
    const show = async (sent: ChatMessage) => session.tell('message.updated', sent);
    const ready = message && (await this.files.send(session.channelOf(task), message, show));
    return ready?.status === 'failed' ? { message: ready } : carryOut(session, task, ready);
  }

  private show(task: PendingTask, { message, late }: Outcome) {
    const { cid, state } = this.session.channelOf(task);
    const held = findMessage(state, task.messageId);
    // An event may have told it long ago.
    const isKnown = held && !isUnsent(held);
    const isNew = task.type === 'send-message' && message?.status !== 'failed' && !isKnown;
    if (message) this.session.tell(isNew ? 'message.new' : 'message.updated', message);
    else this.session.tellGone(cid, task.messageId);
    if (late) this.session.tell('message.new', late);
  }
}
