import type { GroupKey } from './groupKeys';

/** Its members as they differ from those of the key before; null for who has left */
type KeptKey = Omit<GroupKey, 'members'> & { changes: Record<string, string | null> };

const changesBetween = (before: GroupKey['members'], members: GroupKey['members']) => ({
  ...Object.fromEntries(Object.keys(before).flatMap((id) => (id in members ? [] : [[id, null]]))),
  ...Object.fromEntries(Object.entries(members).filter(([id, key]) => before[id] !== key)),
});

/** Each join makes a key: with all members in each, a large channel would fill the phone. */
export const keepGroupKeys = (keys: GroupKey[]) =>
  JSON.stringify(
    keys.map(({ members, ...key }, index): KeptKey => {
      const before = keys[index - 1]?.members ?? {};
      return { ...key, changes: changesBetween(before, members) };
    }),
  );

/** Older apps have kept all members of each key. */
export const keptGroupKeys = (text: string) => {
  const kept: (KeptKey | GroupKey)[] = JSON.parse(text);
  let members: GroupKey['members'] = {};
  return kept.map((one): GroupKey => {
    if ('members' in one) return one;
    const { changes, ...key } = one;
    const now = Object.entries({ ...members, ...changes });
    members = Object.fromEntries(now.filter((entry): entry is [string, string] => !!entry[1]));
    return { ...key, members };
  });
};
