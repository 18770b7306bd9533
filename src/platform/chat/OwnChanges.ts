import { formatMessage } from './formatMessage';
import type { ChatMessage } from './records';

/**
 * What the doctor has changed in messages and the service doesn't know yet. Until it does, he sees
 * his own version, whatever the service tells of them.
 */
export class OwnChanges {
  private readonly changes = new Map<string, Partial<ChatMessage>>();

  /** Of a message that needn't be loaded */
  expect(id: string, changing: Partial<ChatMessage>) {
    this.changes.set(id, changing);
  }

  /** Only this phone gives a message a status, and it knows what is still to come. */
  readonly apply = (raw: ChatMessage): ChatMessage => {
    const { id, status, changing } = raw;
    if (changing) this.expect(id, changing);
    else if (status) this.changes.delete(id);
    const change = this.changes.get(id);
    const message = formatMessage(raw);
    return change ? { ...message, ...change, changing: change } : message;
  };
}
