import { accountById } from '../doctors/accounts.ts';
import { asText } from './asText.ts';

/**
 * What somebody tells of himself, with no other portrait than that of his account: he could pass for a
 * colleague.
 */
export const describedAs = (given: unknown, accountId?: number) => {
  const text = asText(given);
  try {
    const about = JSON.parse(text);
    if (!about?.avatar) return text;
    return JSON.stringify({ ...about, avatar: accountById(accountId)?.avatar ?? '' });
  } catch {
    // Phones can read no portrait out of it either.
    return text;
  }
};
