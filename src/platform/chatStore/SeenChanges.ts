import { idOf, type WaitingTask } from './PendingTask';

/**
 * Corrections, deletions and reactions as the store last had them, and in which file. Whatever has gone
 * from that file was carried out, here or in another tab; a new file has never heard of it.
 */
export class SeenChanges {
  private file = 0;
  private readonly seen = new Map<string, { task: WaitingTask; file: number }>();

  /** Returns what to call with the answer to a question that is asked now: gives those that it has lost. */
  ask(channelId?: string) {
    const known = [...this.seen].filter(
      ([, { task }]) => !channelId || task.channelId === channelId,
    );
    return ({ tasks, file }: { tasks: WaitingTask[]; file: number }) => {
      this.file = file;
      for (const task of tasks) this.add(task);
      const stored = new Set(tasks.map(idOf));
      return known.flatMap(([id, before]) => {
        // It may have been carried out or replaced since the question.
        if (stored.has(id) || !this.seen.delete(id)) return [];
        return before.file === file ? [] : before.task;
      });
    };
  }

  add(task: WaitingTask) {
    if (task.type !== 'send-message') this.seen.set(idOf(task), { task, file: this.file });
  }

  /** Without a `type`, all changes of a message */
  forget(messageId: string, type?: WaitingTask['type']) {
    for (const [id, { task }] of this.seen)
      if (task.messageId === messageId && (!type || task.type === type)) this.seen.delete(id);
  }
}
