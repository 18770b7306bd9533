import type { ChatUser } from '../../platform/chat/records';
import { mentionOf } from './mentionOf';

const escaped = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/**
 * The parts of a text, every second of which names a colleague. Of two names that begin alike the
 * longer one counts: "@An" isn't named in "@Anh".
 */
export const splitAtMentions = (text: string, users: ChatUser[] = []) => {
  if (users.length === 0) return [text];
  const names = users.map(mentionOf).sort((a, b) => b.length - a.length);
  return text.split(new RegExp(`((?:${names.map(escaped).join('|')})(?![\\p{L}\\p{N}]))`, 'u'));
};

/** Those of them whom a text names */
export const namedIn = (text: string, users: ChatUser[]) => {
  const parts = splitAtMentions(text, users);
  return users.filter((user) => parts.includes(mentionOf(user)));
};
