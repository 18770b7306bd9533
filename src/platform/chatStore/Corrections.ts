import type { ChatChannel } from '../chat/ChatChannel';
import type { ChatMessage } from '../chat/records';
import type { PendingTask, WaitingTask } from './PendingTask';
import { unlessRefused } from './unlessRefused';

const timeOf = (message?: ChatMessage) => new Date(message?.edited_at ?? 0).getTime();

/**
 * Notices what the doctor has corrected on another device while this one had no connection: his older
 * change would bring back a dose that he has stopped since.
 */
export class Corrections {
  /** When the service took this phone's last correction of a message */
  private readonly own = new Map<string, number>();

  async haveOvertaken({ type, messageId, createdAt }: WaitingTask, channel: ChatChannel) {
    if (type !== 'update-message' && type !== 'delete-message') return false;
    const found = await unlessRefused(channel.getMessages([messageId]));
    const time = timeOf(found?.messages[0]);
    return time > Date.parse(createdAt) && time !== this.own.get(messageId);
  }

  note({ type, messageId }: PendingTask, message?: ChatMessage) {
    if (type === 'update-message' && !message?.refused) this.own.set(messageId, timeOf(message));
  }
}
