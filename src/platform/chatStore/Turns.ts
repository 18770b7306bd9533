import type { ChatClient } from '../chat/ChatClient';
import type { WaitingTask } from './PendingTask';

/** In milliseconds: how long messages wait for the files of one that was written before them */
const UPLOAD_TIME = 60_000;

/**
 * In one chat, a doctor's messages go out in the order in which he wrote them. Only an upload that
 * takes longer than a minute lets those behind it pass, and stands below them on his screen, too.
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
    const upload = tasks.findIndex(({ hasFiles }) => hasFiles);
    const held = tasks[upload];
    const isHeldUp = held && !this.isLate(held);
    return tasks.find(({ type, messageId, hasFiles }, index) => {
      if (hasFiles) return false;
      if (type === 'send-message') return !isHeldUp || index < upload;
      // A change of a message that has arrived waits for no other message.
      return tasks.findIndex((task) => task.messageId === messageId) === index;
    });
  }

  stop() {
    for (const timer of this.uploads.values()) if (timer !== 'late') clearTimeout(timer);
    this.uploads.clear();
  }

  private isLate({ channelId, messageId }: WaitingTask) {
    const { connection, line } = this.client;
    if (line !== this.line || !connection?.isHealthy) this.stop();
    this.line = line;
    if (!connection?.isHealthy) return false;
    const onLate = () => {
      this.uploads.set(messageId, 'late');
      this.onLate(channelId);
    };
    if (!this.uploads.has(messageId)) this.uploads.set(messageId, setTimeout(onLate, UPLOAD_TIME));
    return this.uploads.get(messageId) === 'late';
  }
}
