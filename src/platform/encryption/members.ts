/** Who may write under a key, with their public keys of that time */
export type Members = Record<string, string>;

type Listed = { number: number; members: Members };

/** How a list of members differs from the one before; null for who has left */
export type Changes = Record<string, string | null>;

export const changesBetween = (before: Members, members: Members): Changes => ({
  ...Object.fromEntries(Object.keys(before).flatMap((id) => (id in members ? [] : [[id, null]]))),
  ...Object.fromEntries(Object.entries(members).filter(([id, key]) => before[id] !== key)),
});

export const withChanges = (before: Members, changes: Changes): Members => {
  if (Object.keys(changes).length === 0) return before;
  const now = Object.entries({ ...before, ...changes });
  return Object.fromEntries(now.filter((entry): entry is [string, string] => !!entry[1]));
};

/**
 * Whether nobody but its author has a group's first key, as nobody else could be given one. He may
 * never let the others in, so any of them may make the next.
 */
export const isOfOne = ({ number, members }: Listed) =>
  number === 1 && Object.keys(members).length === 1;

/** Whoever was a member before may sign the next key; the first ones are signed by one of their own. */
export const signerOf = (
  { author, members }: { author: string; members: Members },
  before?: Listed,
) => ({
  author,
  key: before?.members[author] ?? (!before || isOfOne(before) ? members[author] : undefined),
});

export const haveSameMembers = (before: Members, members: Members) =>
  before === members || Object.keys(changesBetween(before, members)).length === 0;
