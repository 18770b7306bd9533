import type { ChatMessage, ChatRequestError } from '../chat/records';
import { withLock } from '../tabs/withLock';
import type { FileSender } from './FileSender';
import type { WaitingTask } from './PendingTask';
import type { StoreSession } from './StoreSession';
import type { TaskStore } from './TaskStore';

/** Stores each finished upload, so that after a failure only the remaining files are sent again. */
const upload = async (
  session: StoreSession,
  stored: TaskStore,
  files: FileSender,
  task: WaitingTask,
  message: ChatMessage,
) => {
  const ready = await files.send(session.channelOf(task), message, async (sent, copy) => {
    session.tell('message.updated', sent);
    await stored.renew(task, sent);
    await session.files.drop(copy).catch(() => {});
  });
  if (ready.status !== 'failed') return;
  session.tell('message.updated', ready);
  await stored.settle(task, { message: ready });
};

/**
 * Uploads the files of a channel's waiting messages, or of one of them. Calls `onReady` whenever
 * there may be a message to send, and `onRefused` for an upload that the service answers but doesn't
 * take yet. One whose upload fails doesn't hold up the others; its failure is thrown at the end.
 */
export const uploadWaiting = (
  session: StoreSession,
  stored: TaskStore,
  files: FileSender,
  { channelId, messageId }: { channelId: string; messageId?: string },
  onReady: () => void,
  onRefused: (task: WaitingTask) => void,
) => {
  return withLock(`files of ${session.userId} in ${channelId}`, async () => {
    // Whoever had the lock may have uploaded files and ended before he could send their messages.
    onReady();
    const failures: unknown[] = [];
    for (const task of await stored.getWaiting(channelId)) {
      if (!task.hasFiles || (messageId && task.messageId !== messageId)) continue;
      const message = await stored.messageOf(task);
      if (session.isOver) return;
      if (!message) continue;
      await upload(session, stored, files, task, message).catch((failure: ChatRequestError) => {
        failures.push(failure);
        if (failure.response) onRefused(task);
      });
      onReady();
    }
    if (failures.length > 0) throw failures[0];
  });
};
