import type { ChatClient } from '../chat/ChatClient';
import type { WaitingTask } from './PendingTask';

/** In milliseconds: how long messages wait for the files of one that was written before them */
const UPLOAD_TIME = 60_000;

/**
 * In one chat, a doctor's messages go out in the order in which he wrote them. Only an upload that
 * takes longer than a minute, or that the service doesn't take, lets those behind it pass, and stands
 * below them on his screen, too.
 */
export class Turns {
  private readonly client: ChatClient;
  private readonly onLate: (channelId: string) => void;
  private readonly uploads = new Map<string, ReturnType<typeof setTimeout> | 'late'>();
  /** The connection on which the uploads are timed: each has to have its minute. */
  private line?: object;

  constructor(client: ChatClient, onLate: (channelId: string) => void) {
    this.client = client;
    this.onLate = onLate;
  }

  /** Which of a channel's tasks can be carried out now. They come in the order of the queue. */
  next(tasks: WaitingTask[]) {
    const uploads = tasks.filter(({ hasFiles }) => hasFiles);
    // Each is asked, so that the minutes of all begin together.
    const [held] = uploads.filter((task) => !this.isLate(task));
    return tasks.find(({ type, messageId, hasFiles }, index) => {
      if (hasFiles) return false;
      if (type === 'send-message') return !held || index < tasks.indexOf(held);
      // A change of a message that has arrived waits for no other message.
      return tasks.findIndex((task) => task.messageId === messageId) === index;
    });
  }

  /** An upload that is tried again later: nobody knows when it will be taken. */
  letPass({ messageId }: WaitingTask) {
    this.followLine();
    this.forget(messageId);
    this.uploads.set(messageId, 'late');
  }

  stop() {
    for (const messageId of this.uploads.keys()) this.forget(messageId);
  }

  private isLate({ channelId, messageId }: WaitingTask) {
    this.followLine();
    if (!this.client.connection?.isHealthy) return false;
    const onLate = () => {
      this.uploads.set(messageId, 'late');
      this.onLate(channelId);
    };
    if (!this.uploads.has(messageId)) this.uploads.set(messageId, setTimeout(onLate, UPLOAD_TIME));
    return this.uploads.get(messageId) === 'late';
  }

  private followLine() {
    const { connection, line } = this.client;
    if (line !== this.line || !connection?.isHealthy) this.stop();
    this.line = line;
  }

  private forget(messageId: string) {
    const timer = this.uploads.get(messageId);
    if (timer !== 'late') clearTimeout(timer);
    this.uploads.delete(messageId);
  }
}
