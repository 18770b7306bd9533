/*
 * Turns a group's keys into JSON text and back, keeping for each key just the changes of members
 * since the one before, so reading depends on the same order from the first key on.
 */
import type { GroupKey } from './groupKeys';
import { type Changes, changesBetween, type Members, withChanges } from './members';

type KeptKey = Omit<GroupKey, 'members'> & { changes: Changes };

/** Each join makes a key: with all members in each, a large channel would fill the phone. */
export const keepGroupKeys = (keys: GroupKey[]) =>
  JSON.stringify(
    keys.map(({ members, signature, ...key }, index): KeptKey => {
      const before = keys[index - 1]?.members ?? {};
      const isNewest = index === keys.length - 1;
      return {
        ...key,
        signature: isNewest ? signature : undefined,
        changes: changesBetween(before, members),
      };
    }),
  );

export const keptGroupKeys = (text: string) => {
  const kept: KeptKey[] = JSON.parse(text);
  let members: Members = {};
  return kept.map(({ changes, ...key }): GroupKey => {
    // Members {a, b} followed by {a, c} were kept as b: null and c with its key; applied in turn,
    // they give {a, c} again.
    members = withChanges(members, changes);
    return { ...key, members };
  });
};
