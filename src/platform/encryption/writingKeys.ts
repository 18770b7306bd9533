import type { GroupKey } from './groupKeys';
import { haveSameMembers } from './members';

/**
 * The keys for the present members, of which one is enough. An older app's first key isn't among them:
 * it has nothing by which a phone could tell it from a false one.
 */
const presentKeys = (keys: GroupKey[]) => {
  const numbered = keys.map((key, index) => ({ ...key, number: key.number ?? index + 1 }));
  const first = numbered.findLastIndex(
    ({ members, number }, index) =>
      number === 1 || !haveSameMembers(keys[index - 1]?.members ?? {}, members),
  );
  return numbered
    .slice(Math.max(first, 0))
    .filter(({ fingerprint, number }) => fingerprint || number > 1);
};

/** With which keys a doctor may write. */
export const writingKeys = (keys: GroupKey[], identity: string) => {
  const present = presentKeys(keys);
  const held = present.filter(({ key }) => key);
  const isDoubted = held.some(({ isCut }, index) => index > 0 && isCut);
  return {
    /**
     * The first one, unless somebody has shown that he lacks it. With the newest, any member could keep
     * a colleague from reading: he makes a key without need, with a wrong copy for her.
     */
    agreed: isDoubted || held[0] !== present[0] ? undefined : held[0],
    /** Of this one he knows that each member has the right copy. */
    own: held.findLast(({ author }) => author === identity),
    /** Leads to all that was written before */
    isWhole: held.length > 0 && !held.at(-1)?.isCut,
  };
};
