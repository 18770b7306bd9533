import { wait } from '../../utils/wait';
import { withTimeout } from '../../utils/withTimeout';
import type { ChatChannel } from '../chat/ChatChannel';
import { findMessage } from '../chat/findMessage';
import { isUnsent } from '../chat/isUnsent';
import type { OwnPart } from '../chat/OwnChanges';
import type { ChatMessage } from '../chat/records';
import { FileSender } from './FileSender';
import { lateCorrection } from './lateCorrection';
import { orNothing } from './orNothing';
import type { PendingTask, StoredTask } from './PendingTask';
import { pendingChange, refusalOf } from './pendingChange';
import type { StoreSession } from './StoreSession';
import { unlessRefused } from './unlessRefused';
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

const cidOf = ({ channelType, channelId }: PendingTask) => `${channelType}:${channelId}`;

/**
 * Whether the refused task had in fact been done. If the first answer was lost, the service refuses
 * the second try.
 */
const isDone = (task: PendingTask, { text, type, own_reactions = [] }: ChatMessage) => {
  const has = (name: string) => own_reactions.some((reaction) => reaction.type === name);
  // Reacting to a deleted message counts as done.
  if (task.type === 'send-reaction') return type === 'deleted' || has(task.payload[0].type);
  if (task.type === 'delete-reaction') return !has(task.payload[0]);
  if (task.type === 'update-message') return text === task.payload[0].text;
  return task.type === 'delete-message' && type === 'deleted';
};

const failed = (message: ChatMessage): ChatMessage => ({ ...message, status: 'failed' });

/**
 * The queue of everything that the doctor does in the chat. Each task is stored on the phone until
 * the service has it, and reaches it once and in order, even if the connection is lost or the app
 * ends.
 */
export class PendingTasks {
  readonly files: FileSender;
  private readonly session: StoreSession;
  private retryAfter = FIRST_RETRY;
  private timer?: ReturnType<typeof setTimeout>;
  private isStopped = false;
  /** Tasks that are still being written to the store */
  private readonly beingWritten = new Set<PendingTask>();

  constructor(session: StoreSession) {
    this.session = session;
    this.files = new FileSender(session.files);
    // Another tab may be closed before it has finished its tasks.
    session.followTabs(() => this.tryLater());
  }

  /**
   * Adds a task, with the message as it will look afterwards. Resolves as soon as the task is safe:
   * stored or, if that fails, carried out. Rejects if neither works. With `wasDraft`, the stored
   * draft is deleted in the same write, or the text might be sent twice.
   */
  async queueTask(task: PendingTask, message?: ChatMessage, wasDraft = false) {
    const now = new Date();
    const isWritten = this.session.write(
      (writes) => {
        // A deleted message needs none of its other tasks, above all not to be sent.
        if (task.type === 'delete-message') writes.dropPendingTasks(task.messageId);
        writes.addPendingTask(task, now);
        if (wasDraft) writes.putDraft(cidOf(task), message?.parent_id ?? '', '');
        if (task.type === 'send-message' && message) writes.upsertMessages([message]);
        else if (message) writes.updateMessage(message);
        else if (task.type === 'delete-message') writes.deleteMessage(task.messageId);
      },
      { lasts: true },
    );
    this.beingWritten.add(task);
    const forget = () => void this.beingWritten.delete(task);
    isWritten.then(forget, forget);
    isWritten.then(() => this.workIn(task.channelId, task.messageId)).catch(() => this.tryLater());
    try {
      await withTimeout(WRITING_TIME, isWritten);
    } catch (failure) {
      console.warn('The chat store:', (failure as Error).message);
      const ready = message && (await this.upload(task, message));
      if (ready?.status !== 'failed') this.show(task, await this.carryOut(task, ready));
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
    this.isStopped = true;
    clearTimeout(this.timer);
  }

  private tryLater() {
    if (this.isStopped || this.timer) return;
    this.timer = setTimeout(() => this.executePendingTasks(), this.retryAfter);
    this.retryAfter = Math.min(2 * this.retryAfter, LAST_RETRY);
  }

  /**
   * Uploads and texts run side by side, so that a text needn't wait for another message's files.
   * With a `messageId`, only that message's files are uploaded, and failed uploads of others aren't
   * repeated.
   */
  private workIn(channelId: string, messageId?: string) {
    this.uploadIn(channelId, messageId).catch(() => this.tryLater());
    return this.executeIn(channelId);
  }

  /**
   * Uploads the files of waiting messages. A message is sent once all its files are uploaded; one
   * whose upload fails doesn't hold up the others.
   */
  private uploadIn(channelId: string, messageId?: string) {
    const { reads, userId } = this.session;
    return withLock(`files of ${userId} in ${channelId}`, async () => {
      // Whoever had the lock may have uploaded files and ended before he could send their messages.
      this.executeIn(channelId).catch(() => this.tryLater());
      const failures: unknown[] = [];
      for (const task of await reads.getPendingTasks(channelId)) {
        if (!task.hasFiles || (messageId && task.messageId !== messageId)) continue;
        const message = await reads.getMessage(task.messageId);
        if (this.isStopped) return;
        if (!message) continue;
        await this.uploadOf(task, message).catch((failure) => failures.push(failure));
        this.executeIn(channelId).catch(() => this.tryLater());
      }
      if (failures.length > 0) throw failures[0];
    });
  }

  /**
   * Stores each finished upload, so that after a failure only the remaining files are sent again.
   */
  private async uploadOf(task: StoredTask, message: ChatMessage) {
    const { files } = this.session;
    const ready = await this.upload(task, message, async (sent, copy) => {
      await this.session.write((writes) => writes.updateMessage(sent));
      await files.drop(copy).catch(() => {});
    });
    if (ready.status !== 'failed') return;
    await this.session.write((writes) => {
      writes.updateMessage(ready);
      writes.deletePendingTask(task.id);
    });
  }

  private async upload(
    task: PendingTask,
    message: ChatMessage,
    onSent?: (message: ChatMessage, copy: string) => Promise<unknown>,
  ) {
    let held = message;
    const show = (changed: ChatMessage) => {
      held = changed;
      this.session.tell('message.updated', changed);
    };
    const sent = this.files.send(this.channelOf(task), message, async (changed, copy) => {
      show(changed);
      await onSent?.(changed, copy);
    });
    if (!(await unlessRefused(sent))) show(failed(held));
    return held;
  }

  /** Carries out a channel's tasks in order. Channels don't wait for each other. */
  private executeIn(channelId: string) {
    const { reads, userId } = this.session;
    return withLock(`chat of ${userId} in ${channelId}`, async () => {
      while (true) {
        const task = (await reads.getPendingTasks(channelId)).find(({ hasFiles }) => !hasFiles);
        if (!task || this.isStopped) return;
        await this.execute(task);
        if (Date.now() - Date.parse(task.createdAt) > FIRST_RETRY) await wait(PAUSE);
      }
    });
  }

  private async execute(task: StoredTask) {
    const { reads } = this.session;
    const isTold = (stored?: ChatMessage) =>
      task.type === 'send-message' && stored?.status !== 'sending';
    const stored = await reads.getMessage(task.messageId);
    // An event may already have brought the sent message: because the answer was lost, or because
    // it came faster.
    const answer = isTold(stored) ? stored : await this.carryOut(task, stored);
    const since = await reads.getMessage(task.messageId);
    const message = since && isTold(since) ? since : answer;
    const late = this.lateCorrectionOf(task, message);
    this.retryAfter = FIRST_RETRY;
    await this.session.write((writes) => {
      if (message?.refused && !late) writes.refusePendingTask(task.id);
      else writes.deletePendingTask(task.id);
      if (message) writes.updateMessage(message);
      else writes.deleteMessage(task.messageId);
      if (late) writes.upsertMessages([late]);
    });
    this.show(task, message && { ...message, ...(await this.ownPartOf(task)) }, late);
  }

  /** The message's remaining changes that aren't sent yet, and those that were refused */
  private async ownPartOf(task: PendingTask): Promise<OwnPart> {
    const { channelId, messageId } = task;
    const { reads } = this.session;
    const left = (await orNothing(reads.getPendingTasks(channelId))) ?? [];
    const refused = (await orNothing(reads.getRefusedTasks(channelId))) ?? [];
    const { state } = this.channelOf(task);
    const changing = pendingChange([...left, ...this.beingWritten], messageId, state);
    return { refused: undefined, changing, ...refusalOf(refused, messageId) };
  }

  /** Carries out a task. Returns the message as it is afterwards, or nothing if it is gone. */
  private async carryOut(task: PendingTask, message?: ChatMessage) {
    const channel = this.channelOf(task);
    const { cid } = channel;
    const answer = await unlessRefused(this.request(task, channel, message));
    if (answer?.message) return { ...answer.message, cid };
    if (task.type === 'send-message') return message && failed(message);
    const found = await unlessRefused(channel.getMessages([task.messageId]));
    const [truth] = found?.messages ?? [];
    if (!truth || isDone(task, truth)) return truth && { ...truth, cid };
    return { ...truth, cid, ...refusalOf([task], task.messageId) };
  }

  private async request(
    task: PendingTask,
    channel: ChatChannel,
    message?: ChatMessage,
  ): Promise<{ message?: ChatMessage }> {
    const { messageId } = task;
    if (task.type === 'update-message') return this.session.client.updateMessage(task.payload[0]);
    if (task.type === 'delete-message') return this.session.client.deleteMessage(messageId);
    if (task.type === 'send-reaction') return channel.sendReaction(messageId, ...task.payload);
    if (task.type === 'delete-reaction') return channel.deleteReaction(messageId, ...task.payload);
    return message ? channel.sendMessage(message) : {};
  }

  private channelOf({ channelType, channelId }: PendingTask) {
    return this.session.client.channel(channelType, channelId);
  }

  private show(
    task: PendingTask,
    message?: ChatMessage,
    late = this.lateCorrectionOf(task, message),
  ) {
    const held = findMessage(this.channelOf(task).state, task.messageId);
    // An event may have told it long ago.
    const isKnown = held && !isUnsent(held);
    const isNew = task.type === 'send-message' && message?.status !== 'failed' && !isKnown;
    if (message) this.session.tell(isNew ? 'message.new' : 'message.updated', message);
    else this.session.tellGone(cidOf(task), task.messageId);
    if (late) this.session.tell('message.new', late);
  }

  private lateCorrectionOf(task: PendingTask, message?: ChatMessage) {
    return lateCorrection(task, message, this.channelOf(task), this.session.client.user);
  }
}
