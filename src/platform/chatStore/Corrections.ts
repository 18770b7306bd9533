import type { ChatChannel } from '../chat/ChatChannel';
import { millisecondsOf } from '../chat/messageWindow';
import type { ChatMessage } from '../chat/records';
import type { PendingTask } from './PendingTask';
import { unlessRefused } from './unlessRefused';

type Change = Extract<PendingTask, { type: 'update-message' | 'delete-message' | 'send-reaction' }>;

const correctionBefore = ({ type, payload }: Change) => {
  if (type === 'delete-message') return payload[0];
  return type === 'update-message' ? payload[1] : payload[2];
};

/**
 * Notices what was corrected while this device had no connection: the doctor's change of the older text
 * would bring back a dose that he has stopped elsewhere, and his thumb up would agree to a colleague's
 * new one, which he hasn't seen. Only the service's times are compared, since the phone's clock may be
 * wrong.
 */
export class Corrections {
  /** When the service took this phone's last correction of a message */
  private readonly own = new Map<string, number>();

  async haveOvertaken(task: PendingTask, channel: ChatChannel) {
    const { type, messageId } = task;
    if (type === 'send-message' || type === 'delete-reaction') return false;
    const found = await unlessRefused(channel.getMessages([messageId]));
    const time = millisecondsOf(found?.messages[0]?.edited_at);
    return time > millisecondsOf(correctionBefore(task)) && time !== this.own.get(messageId);
  }

  note({ type, messageId }: PendingTask, message?: ChatMessage) {
    if (type === 'update-message' && !message?.refused)
      this.own.set(messageId, millisecondsOf(message?.edited_at));
  }
}
