import type { GroupKey } from './groupKeys';
import { haveSameMembers } from './members';

/** The keys for the present members, of which one is enough. */
const presentKeys = (keys: GroupKey[]) => {
  const first = keys.findLastIndex(
    ({ members, number }, index) =>
      number === 1 || !haveSameMembers(keys[index - 1]?.members ?? {}, members),
  );
  return keys.slice(Math.max(first, 0));
};

/** With which keys a doctor may write. */
export const writingKeys = (keys: GroupKey[], identity: string) => {
  const present = presentKeys(keys);
  const held = present.filter(({ key }) => key);
  const isDoubted = held.some(({ isCut }, index) => index > 0 && isCut);
  /**
   * The first one, unless somebody has shown that he lacks it. With the newest, any member could keep
   * a colleague from reading: he makes a key without need, with a wrong copy for her.
   */
  const agreed = isDoubted || held[0] !== present[0] ? undefined : held[0];
  /**
   * Of each member the first one counts: whoever has given a colleague a wrong key could answer her
   * question with another, and nobody else would.
   */
  const answers = held.filter(
    ({ author }, index) => held.findIndex((one) => one.author === author) === index,
  );
  /** Of this one he knows that each member has the right copy. */
  const own = held.findLast(({ author }) => author === identity);
  const safe = agreed ?? own;
  return {
    present,
    own,
    safe,
    /** If none is safe, the one that most are likely to have */
    best: safe ?? held[0] ?? keys.findLast(({ key }) => key),
    /** Leads to all that was written before */
    isWhole: answers.length > 0 && !answers.at(-1)?.isCut,
  };
};
