import type { ChatMessage } from './records';

/** Since when a message has said what it says: whoever read it before a correction hasn't seen that. */
export const saidAt = ({ created_at, edited_at }: Pick<ChatMessage, 'created_at' | 'edited_at'>) =>
  Math.max(Number(new Date(created_at)), Number(new Date(edited_at ?? 0)));
