import { formatMessage } from './formatMessage';
import { isOlder } from './messageWindow';
import type { ChatMessage } from './records';

/** What only this phone knows about a message that the service has */
export type OwnPart = Pick<ChatMessage, 'changing' | 'refused' | 'refused_text' | 'parent_id'>;

/**
 * The doctor's changes to messages that the service doesn't have yet or has refused. They are put
 * over whatever the service sends, so that he sees his own version until it is stored, and a
 * refusal until he has dealt with it.
 */
export class OwnChanges {
  private readonly parts = new Map<string, OwnPart>();
  /**
   * What the service has told of these messages. When a colleague reacts to one meanwhile, the
   * answer to the doctor's change is older than that.
   */
  private readonly told = new Map<string, ChatMessage>();

  /** Sets the changes of a message, which needn't be loaded; without any, forgets it. */
  expect(id: string, { changing, refused, refused_text, parent_id }: OwnPart) {
    if (changing || refused) this.parts.set(id, { changing, refused, refused_text, parent_id });
    else this.parts.delete(id);
  }

  /** Whether the service has refused a changed text, anywhere or in one thread */
  hasRefusedText(parentId?: string) {
    return [...this.parts.values()].some(
      ({ refused_text, parent_id }) =>
        refused_text !== undefined && (!parentId || parent_id === parentId),
    );
  }

  /**
   * Puts the doctor's changes over a message. A message with a status or changes of its own comes
   * from this phone and is the latest word.
   */
  readonly apply = (raw: ChatMessage): ChatMessage => {
    const { id, status, changing, refused } = raw;
    if (status || changing || refused) this.expect(id, raw);
    const part = this.parts.get(id);
    const message = this.newest(formatMessage(raw));
    if (!part) this.told.delete(id);
    else if (!status) this.told.set(id, message);
    const { parent_id } = message;
    return part ? { ...message, ...part.changing, ...part, parent_id } : message;
  };

  private newest(message: ChatMessage) {
    const told = this.told.get(message.id);
    return told && isOlder(message, told) ? told : message;
  }
}
