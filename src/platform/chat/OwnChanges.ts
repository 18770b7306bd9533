import { formatMessage } from './formatMessage';
import type { ChatMessage } from './records';

/** What only this phone knows of a message that the service has */
export type OwnPart = Pick<ChatMessage, 'changing' | 'refused' | 'refused_text' | 'parent_id'>;

/**
 * What the doctor has changed in messages and the service doesn't know yet, or has refused. Whatever
 * the service tells of them, he sees his own version until it has that, and a refusal until he acts.
 */
export class OwnChanges {
  private readonly parts = new Map<string, OwnPart>();

  /** Of a message that needn't be loaded */
  expect(id: string, { changing, refused, refused_text, parent_id }: OwnPart) {
    if (changing || refused) this.parts.set(id, { changing, refused, refused_text, parent_id });
    else this.parts.delete(id);
  }

  /** Whether a text of the doctor's has been refused, anywhere or among the answers to a message. */
  hasRefusedText(parentId?: string) {
    return [...this.parts.values()].some(
      ({ refused_text, parent_id }) =>
        refused_text !== undefined && (!parentId || parent_id === parentId),
    );
  }

  /** Only this phone gives a message a status, and it knows what is still to come. */
  readonly apply = (raw: ChatMessage): ChatMessage => {
    const { id, status, changing, refused } = raw;
    if (status || changing || refused) this.expect(id, raw);
    const part = this.parts.get(id);
    const message = formatMessage(raw);
    const { parent_id } = message;
    return part ? { ...message, ...part.changing, ...part, parent_id } : message;
  };
}
