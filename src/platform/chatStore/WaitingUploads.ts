import type { ChatMessage, ChatRequestError } from '../chat/records';
import { withLock } from '../tabs/withLock';
import type { FileSender } from './FileSender';
import type { WaitingTask } from './PendingTask';
import type { StoreSession } from './StoreSession';
import type { TaskStore } from './TaskStore';

type Listener = {
  /** There may be a message to send. */
  onReady(channelId: string): void;
  /** The service answers to an upload, but doesn't take it yet. */
  onRefused(task: WaitingTask): void;
};

/** The files of messages that wait in the queue */
export class WaitingUploads {
  private readonly session: StoreSession;
  private readonly stored: TaskStore;
  private readonly files: FileSender;
  private readonly listener: Listener;

  constructor(session: StoreSession, stored: TaskStore, files: FileSender, listener: Listener) {
    this.session = session;
    this.stored = stored;
    this.files = files;
    this.listener = listener;
  }

  /**
   * Uploads the files of a channel's messages, or of one of them. One whose upload fails doesn't hold up
   * the others; its failure is thrown at the end.
   */
  send(channelId: string, messageId?: string) {
    const { session, stored, listener } = this;
    return withLock(`files of ${session.userId} in ${channelId}`, async () => {
      // Whoever had the lock may have uploaded files and ended before he could send their messages.
      listener.onReady(channelId);
      const failures: unknown[] = [];
      for (const task of await stored.getWaiting(channelId)) {
        if (!task.hasFiles || (messageId && task.messageId !== messageId)) continue;
        const message = await stored.messageOf(task);
        if (session.isOver) return;
        if (!message) continue;
        await this.upload(task, message).catch((failure: ChatRequestError) => {
          failures.push(failure);
          if (failure.response) listener.onRefused(task);
        });
        listener.onReady(channelId);
      }
      if (failures.length > 0) throw failures[0];
    });
  }

  /** Stores each finished upload, so that after a failure only the remaining files are sent again. */
  private async upload(task: WaitingTask, message: ChatMessage) {
    const { session, stored } = this;
    const ready = await this.files.send(session.channelOf(task), message, async (sent, copy) => {
      session.tell('message.updated', sent);
      await stored.renew(task, sent);
      await session.files.drop(copy).catch(() => {});
    });
    if (ready.status !== 'failed') return;
    session.tell('message.updated', ready);
    await stored.settle(task, { message: ready });
  }
}
