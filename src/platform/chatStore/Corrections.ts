import type { ChatChannel } from '../chat/ChatChannel';
import type { ChatMessage } from '../chat/records';
import type { PendingTask } from './PendingTask';
import { unlessRefused } from './unlessRefused';

const timeOf = (message?: ChatMessage) => new Date(message?.edited_at ?? 0).getTime();

/**
 * Notices what the doctor has corrected on another device while this one had no connection: his
 * change of the older text would bring back a dose that he has stopped. Only the service's times are
 * compared, since the phone's clock may be wrong.
 */
export class Corrections {
  /** When the service took this phone's last correction of a message */
  private readonly own = new Map<string, number>();

  async haveOvertaken({ type, messageId, payload }: PendingTask, channel: ChatChannel) {
    if (type !== 'update-message' && type !== 'delete-message') return false;
    const corrected = type === 'update-message' ? payload[1] : payload[0];
    const found = await unlessRefused(channel.getMessages([messageId]));
    const time = timeOf(found?.messages[0]);
    return time > Number(new Date(corrected ?? 0)) && time !== this.own.get(messageId);
  }

  note({ type, messageId }: PendingTask, message?: ChatMessage) {
    if (type === 'update-message' && !message?.refused) this.own.set(messageId, timeOf(message));
  }
}
