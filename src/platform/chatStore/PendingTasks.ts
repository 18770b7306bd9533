import { serverClock } from '../../utils/serverClock';
import { wait } from '../../utils/wait';
import { findMessage } from '../chat/findMessage';
import { isUnsent } from '../chat/isUnsent';
import type { ChatMessage } from '../chat/records';
import { withLock } from '../tabs/withLock';
import { carryOut, carryOutLate, holdMessage, type Outcome } from './carryOut';
import { FileSender } from './FileSender';
import type { PendingTask, WaitingTask } from './PendingTask';
import type { StoreSession } from './StoreSession';
import { TaskStore } from './TaskStore';
import { Turns } from './Turns';
import { WaitingUploads } from './WaitingUploads';

/** In milliseconds, between tasks that were waiting for the connection */
const PAUSE = 500;

const FIRST_RETRY = 2000;
const LAST_RETRY = 60_000;

/**
 * In milliseconds: how long a message may wait and still go out by itself. Colleagues take it for
 * new, and by the next shift "10 units now" may harm the patient.
 */
const HALF_A_DAY = 12 * 3600_000;

/** In milliseconds */
const ageOf = ({ createdAt }: WaitingTask) => serverClock.now() - Date.parse(createdAt);

/**
 * The queue of everything that the doctor does in the chat. Each task is stored on the phone until
 * the service has it, and reaches it once and in order, even if the connection is lost or the app
 * ends. Nothing goes past it.
 *
 * Order: the tasks in a channel are carried out one after the other; `Turns` says what a long upload
 * does to the others. Channels don't wait for each other.
 *
 * Retries: what the service refuses isn't tried again, nor a message from the shift before, nor a
 * correction of a text that is another one by now. After any other failure, everything that is left is
 * tried again: when the connection is back, and after pauses that grow until a task succeeds.
 */
export class PendingTasks {
  readonly files: FileSender;
  private readonly session: StoreSession;
  private readonly stored: TaskStore;
  private readonly turns: Turns;
  private readonly uploads: WaitingUploads;
  private retryAfter = FIRST_RETRY;
  private timer?: ReturnType<typeof setTimeout>;

  constructor(session: StoreSession) {
    this.session = session;
    this.stored = new TaskStore(session);
    this.files = new FileSender(session.files);
    const goOn = (channelId: string) => this.goOn(channelId);
    this.turns = new Turns(session.client, goOn);
    this.uploads = new WaitingUploads(session, this.stored, this.files, {
      onReady: goOn,
      onRefused: (task) => this.turns.letPass(task),
    });
    // Another tab may be closed before it has finished its tasks.
    session.followTabs(({ message }) => {
      if (message) this.stored.hearOtherTab(message.id);
      this.tryLater();
    });
  }

  /**
   * Adds a task, with the message as it will look afterwards. Resolves as soon as the task is safe:
   * stored or, if that fails, carried out. Rejects if neither works.
   */
  async queueTask(task: PendingTask, message?: ChatMessage, wasDraft?: boolean) {
    const isStored = await this.stored.add(task, message, wasDraft);
    const work = this.workIn(task.channelId, task.messageId);
    if (isStored !== false) {
      work.catch(() => this.tryLater());
      return;
    }
    try {
      await work;
    } catch (failure) {
      this.stored.drop(task);
      throw failure;
    }
  }

  /** Carries out all tasks. Never rejects: what fails now is tried again later. */
  async executePendingTasks() {
    clearTimeout(this.timer);
    this.timer = undefined;
    try {
      const tasks = await this.stored.getWaiting();
      if (this.stored.isSilent) this.tryLater();
      else if (tasks.length === 0) this.retryAfter = FIRST_RETRY;
      const channels = [...new Set(tasks.map(({ channelId }) => channelId))];
      await Promise.all(channels.map((channelId) => this.workIn(channelId)));
    } catch {
      this.tryLater();
    }
  }

  stop() {
    clearTimeout(this.timer);
    this.turns.stop();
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
    this.uploads.send(channelId, messageId).catch(() => this.tryLater());
    return this.executeIn(channelId);
  }

  private goOn(channelId: string) {
    this.executeIn(channelId).catch(() => this.tryLater());
  }

  private executeIn(channelId: string) {
    return withLock(`chat of ${this.session.userId} in ${channelId}`, async () => {
      while (true) {
        const task = this.turns.next(await this.stored.getWaiting(channelId));
        if (!task && this.stored.isSilent) this.tryLater();
        if (!task || this.session.isOver) return;
        await this.execute(task);
        if (ageOf(task) > FIRST_RETRY) await wait(PAUSE);
      }
    });
  }

  private async execute(task: WaitingTask) {
    const isMessage = task.type === 'send-message';
    const outcome = await (isMessage ? this.sendOnce(task) : this.change(task));
    this.retryAfter = FIRST_RETRY;
    this.show(task, await this.stored.settle(task, outcome));
  }

  /**
   * An event may bring the sent message before its answer does, or although that is lost. The
   * stored message is then newer than the answer.
   */
  private async sendOnce(task: WaitingTask): Promise<Outcome> {
    const message = await this.stored.messageOf(task);
    if (message?.status !== 'sending') return { message };
    const send = ageOf(task) > HALF_A_DAY ? holdMessage : carryOut;
    const outcome = await send(this.session, task, message);
    const since = await this.stored.messageOf(task).catch(() => undefined);
    return since && since.status !== 'sending' ? { message: since } : outcome;
  }

  private change(task: WaitingTask) {
    // One from the future has waited, too: without a connection the phone didn't know its clock wrong.
    const hasWaited = Math.abs(ageOf(task)) > FIRST_RETRY;
    return (hasWaited ? carryOutLate : carryOut)(this.session, task);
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
