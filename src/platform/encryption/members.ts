/** Who may write under a key, with their public keys of that time */
export type Members = Record<string, string>;

/** How a list of members differs from the one before; null for who has left */
export type Changes = Record<string, string | null>;

export const changesBetween = (before: Members, members: Members): Changes => ({
  ...Object.fromEntries(Object.keys(before).flatMap((id) => (id in members ? [] : [[id, null]]))),
  ...Object.fromEntries(Object.entries(members).filter(([id, key]) => before[id] !== key)),
});

export const withChanges = (before: Members, changes: Changes): Members => {
  const now = Object.entries({ ...before, ...changes });
  return Object.fromEntries(now.filter((entry): entry is [string, string] => !!entry[1]));
};

export const isSame = (before: Members, members: Members) =>
  Object.keys(changesBetween(before, members)).length === 0;
