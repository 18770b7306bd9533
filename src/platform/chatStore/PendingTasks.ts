import { inTime } from '../../utils/inTime';
import { wait } from '../../utils/wait';
import type { ChatChannel } from '../chat/ChatChannel';
import type { ChatMessage, ChatRequestError } from '../chat/records';
import { alone } from './alone';
import { dropWaiting, FileGone, uploadWaiting } from './KeptFiles';
import type { PendingTask, StoredTask } from './PendingTask';
import type { StoreSession } from './StoreSession';

/** A browser's other tab, which has the file, may be asleep. */
const WRITING_TIME = 2000;

/** Between tasks that have waited for the connection */
const PAUSE = 500;

const FIRST_RETRY = 2000;
const LAST_RETRY = 60_000;

/** The doctor has to wait before he may write again. */
const SLOW_MODE = 60;

/** Another try may find the doctor signed in again, or a service that has the time. */
const PASSES = [401, 408, 425, 429];

/** It would be the same at every try, and what waits behind it would never go. */
const isRefusal = (failure: unknown) => {
  if (failure instanceof FileGone) return true;
  const { status = 0, data } = (failure as ChatRequestError).response ?? {};
  const isFinal = status >= 400 && status < 500 && !PASSES.includes(status);
  return isFinal && data?.code !== SLOW_MODE;
};

const unlessRefused = async <Value>(request: Promise<Value>) => {
  try {
    return await request;
  } catch (failure) {
    if (isRefusal(failure)) return undefined;
    throw failure;
  }
};

/** After a lost answer the service refuses what it has done already. */
const isDone = (task: PendingTask, { type, own_reactions = [] }: ChatMessage) => {
  const has = (name: string) => own_reactions.some((reaction) => reaction.type === name);
  if (task.type === 'send-reaction') return has(task.payload[0].type);
  if (task.type === 'delete-reaction') return !has(task.payload[0]);
  return task.type === 'delete-message' && type === 'deleted';
};

const refusedOf = (message: ChatMessage): ChatMessage => ({
  ...message,
  status: 'failed',
  refused: 'send-message',
});

/**
 * What the doctor does stands in the phone's store until the service has it, and reaches it once and
 * in order, whatever happens in between.
 */
export class PendingTasks {
  private readonly session: StoreSession;
  private retryAfter = FIRST_RETRY;
  private timer?: ReturnType<typeof setTimeout>;
  private isStopped = false;

  constructor(session: StoreSession) {
    this.session = session;
  }

  /**
   * Takes a task, and the message as it will be then. Ends as soon as the task is safe: written down
   * or, where that can't be, carried out. Fails when it is neither.
   */
  async queueTask(task: PendingTask, message?: ChatMessage) {
    const now = new Date();
    const isWritten = this.session.write((writes) => {
      // Whoever deletes a message wants nothing else of it, least of all that it is sent.
      if (task.type === 'delete-message') writes.dropPendingTasks(task.messageId);
      writes.addPendingTask(task, now);
      if (task.type === 'send-message' && message) writes.upsertMessages([message]);
      else if (message) writes.updateMessage(message);
      else if (task.type === 'delete-message') writes.deleteMessage(task.messageId);
    });
    isWritten.then(() => this.follow(task)).catch(() => this.tryLater());
    try {
      await inTime(WRITING_TIME, isWritten);
    } catch (failure) {
      console.warn('The chat store:', (failure as Error).message);
      const ready = message && (await this.upload(task, message));
      if (!ready?.refused) this.show(task, await this.carryOut(task, ready));
    }
  }

  /** Never fails: what can't be done now is tried again. */
  async executePendingTasks() {
    clearTimeout(this.timer);
    try {
      const tasks = await this.session.reads.getPendingTasks();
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
    if (this.isStopped) return;
    clearTimeout(this.timer);
    this.timer = setTimeout(() => this.executePendingTasks(), this.retryAfter);
    this.retryAfter = Math.min(2 * this.retryAfter, LAST_RETRY);
  }

  private async follow(task: PendingTask) {
    const count = await this.workIn(task.channelId);
    if (count > 0) return;
    // Another tab was faster. What the service has taken it tells all of them.
    const message = await this.session.reads.getMessage(task.messageId);
    if (message?.refused) this.show(task, message);
  }

  /** No text waits for the files of another message. Tells how many tasks were done here. */
  private workIn(channelId: string) {
    this.uploadIn(channelId).catch(() => this.tryLater());
    return this.executeIn(channelId);
  }

  /** Once its files are at the service, a message goes like any other. */
  private uploadIn(channelId: string) {
    const { reads, userId } = this.session;
    return alone(`files of ${userId} in ${channelId}`, async () => {
      for (;;) {
        const task = (await reads.getPendingTasks(channelId)).find(({ hasFiles }) => hasFiles);
        const message = task && (await reads.getMessage(task.messageId));
        if (!message || this.isStopped) return;
        const ready = await this.upload(task, message);
        await this.session.write((writes) => {
          writes.updateMessage(ready);
          if (ready.refused) writes.deletePendingTask(task.id);
        });
        if (!ready.refused) await dropWaiting(this.session.files, message);
        this.executeIn(channelId).catch(() => this.tryLater());
      }
    });
  }

  private async upload(task: PendingTask, message: ChatMessage) {
    const sent = uploadWaiting(this.session.files, this.channelOf(task), message);
    const ready = (await unlessRefused(sent)) ?? refusedOf(message);
    if (ready !== message) this.session.tell('message.updated', ready);
    return ready;
  }

  /** One after the other; the channels don't wait for each other. */
  private executeIn(channelId: string) {
    const { reads, userId } = this.session;
    return alone(`chat of ${userId} in ${channelId}`, async () => {
      for (let count = 0; ; count += 1) {
        const task = (await reads.getPendingTasks(channelId)).find(({ hasFiles }) => !hasFiles);
        if (!task || this.isStopped) return count;
        await this.execute(task);
        if (Date.now() - Date.parse(task.createdAt) > FIRST_RETRY) await wait(PAUSE);
      }
    });
  }

  private async execute(task: StoredTask) {
    const stored = await this.session.reads.getMessage(task.messageId);
    // The service has told of it before its answer, which got lost.
    const isSent = task.type === 'send-message' && stored?.status !== 'sending';
    const message = isSent ? stored : await this.carryOut(task, stored);
    this.retryAfter = FIRST_RETRY;
    await this.session.write((writes) => {
      writes.deletePendingTask(task.id);
      if (message) writes.updateMessage(message);
      else writes.deleteMessage(task.messageId);
    });
    this.show(task, message);
  }

  /** Gives the message as it is afterwards, or nothing when there is none. */
  private async carryOut(task: PendingTask, message?: ChatMessage) {
    const channel = this.channelOf(task);
    const { cid } = channel;
    const answer = await unlessRefused(this.request(task, channel, message));
    if (answer?.message) return { ...answer.message, cid };
    const refused = task.type;
    if (refused === 'send-message') return message && refusedOf(message);
    const found = await unlessRefused(channel.getMessages([task.messageId]));
    const [truth] = found?.messages ?? [];
    return truth && { ...truth, cid, refused: isDone(task, truth) ? undefined : refused };
  }

  private async request(
    task: PendingTask,
    channel: ChatChannel,
    message?: ChatMessage,
  ): Promise<{ message?: ChatMessage }> {
    const { messageId } = task;
    if (task.type === 'delete-message') return this.session.client.deleteMessage(messageId);
    if (task.type === 'send-reaction') return channel.sendReaction(messageId, ...task.payload);
    if (task.type === 'delete-reaction') return channel.deleteReaction(messageId, ...task.payload);
    return message ? channel.sendMessage(message) : {};
  }

  private channelOf({ channelType, channelId }: PendingTask) {
    return this.session.client.channel(channelType, channelId);
  }

  private show({ channelId, channelType, messageId, type }: PendingTask, message?: ChatMessage) {
    const isSent = type === 'send-message' && !message?.refused;
    if (message) this.session.tell(isSent ? 'message.new' : 'message.updated', message);
    else this.session.tellGone(`${channelType}:${channelId}`, messageId);
  }
}
