import type { OwnPart } from '../chat/OwnChanges';
import type { ChatMessage } from '../chat/records';
import type { Outcome } from './carryOut';
import { orNothing } from './orNothing';
import type { PendingTask, StoredTask } from './PendingTask';
import { pendingChange, refusalOf } from './pendingChange';
import type { StoreSession } from './StoreSession';

/** Stores the doctor's tasks, each in one write with the message that it changes. */
export class TaskStore {
  private readonly session: StoreSession;
  private readonly beingWritten = new Set<PendingTask>();

  constructor(session: StoreSession) {
    this.session = session;
  }

  /** With `wasDraft`, the stored draft is deleted as well, or the text might be sent twice. */
  async add(task: PendingTask, message?: ChatMessage, wasDraft = false) {
    const { cid } = this.session.channelOf(task);
    this.beingWritten.add(task);
    try {
      await this.session.write(
        (writes) => {
          // A deleted message needs none of its other tasks, above all not to be sent.
          if (task.type === 'delete-message') writes.dropPendingTasks(task.messageId);
          writes.addPendingTask(task, new Date());
          if (wasDraft) writes.putDraft(cid, message?.parent_id ?? '', '');
          if (task.type === 'send-message' && message) writes.upsertMessages([message]);
          else if (message) writes.updateMessage(message);
          else if (task.type === 'delete-message') writes.deleteMessage(task.messageId);
        },
        { lasts: true },
      );
    } finally {
      this.beingWritten.delete(task);
    }
  }

  /**
   * Deletes a task that has been carried out, or keeps it as refused. Returns the outcome as the
   * doctor is to see it.
   */
  async settle(task: StoredTask, { message, late }: Outcome): Promise<Outcome> {
    await this.session.write((writes) => {
      if (message?.refused && !late) writes.refusePendingTask(task.id);
      else writes.deletePendingTask(task.id);
      if (message) writes.updateMessage(message);
      else writes.deleteMessage(task.messageId);
      if (late) writes.upsertMessages([late]);
    });
    return { message: message && { ...message, ...(await this.ownPartOf(task)) }, late };
  }

  /** The message's remaining changes that aren't sent yet, and those that were refused */
  private async ownPartOf(task: PendingTask): Promise<OwnPart> {
    const { channelId, messageId } = task;
    const { reads } = this.session;
    const left = (await orNothing(reads.getPendingTasks(channelId))) ?? [];
    const refused = (await orNothing(reads.getRefusedTasks(channelId))) ?? [];
    const { state } = this.session.channelOf(task);
    const changing = pendingChange([...left, ...this.beingWritten], messageId, state);
    return { refused: undefined, changing, ...refusalOf(refused, messageId) };
  }
}
