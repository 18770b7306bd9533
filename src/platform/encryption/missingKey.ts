const NAME = 'MissingKeyError';

/** What becomes of a text whose key this phone has yet to get: a colleague gave it a wrong copy. */
export const missingKey = (author: string) =>
  Object.assign(new Error('A member has yet to hand over the key'), { name: NAME, author });

/** Not for texts of whoever has made the key: he could write on and on what nobody can read. */
export const isMissingKey = (failure: Error & { author?: string }, writer?: string) =>
  failure.name === NAME && failure.author !== writer;
