import { millisecondsOf } from './messageWindow';
import type { ChatMessage } from './records';

/** Since when a message has said what it says: whoever read it before a correction hasn't seen that. */
export const saidAt = ({ created_at, edited_at }: Pick<ChatMessage, 'created_at' | 'edited_at'>) =>
  Math.max(millisecondsOf(created_at), millisecondsOf(edited_at));
