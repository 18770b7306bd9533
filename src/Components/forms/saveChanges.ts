import { type Changes, mergeChanges, pick, rebaseChanges } from './formChanges';

/** Puts the doctor's changes into the record as the server has it now. */
export type Merge<Values> = (theirs: Values) => Promise<Values>;

/** Others have changed the same fields, and the doctor goes on editing or has left. */
export class Unresolved extends Error {}

/** The doctor has answered. The record may have changed while he was thinking. */
class Resolved extends Error {}

/**
 * Runs `save`, which reads the record anew and sends what `merge` returns. `changesTo` gives the
 * doctor's changes to the record as it is then. If others have changed the same fields, `resolve`
 * returns those in which their values stay, or undefined to save nothing; then `save` runs again.
 */
export const saveChanges = async <Values extends object, Saved>(
  changesTo: (theirs: Values) => Changes<Values>,
  save: (merge: Merge<Values>) => Promise<Saved>,
  resolve: (theirs: Values, fields: (keyof Values)[]) => Promise<(keyof Values)[] | undefined>,
): Promise<Saved> => {
  let resolved = changesTo;
  const merge: Merge<Values> = async (theirs) => {
    const changes = changesTo(theirs);
    const { merged, conflicts } = mergeChanges(theirs, changes);
    if (conflicts.length === 0) return merged;
    const kept = await resolve(theirs, conflicts);
    if (!kept) throw new Unresolved();
    const mine = { ...changes.mine, ...pick(theirs, kept) };
    const settled = rebaseChanges({ mine, base: changes.base }, pick(theirs, conflicts));
    resolved = () => settled;
    throw new Resolved();
  };
  try {
    return await save(merge);
  } catch (failure) {
    if (failure instanceof Resolved) return saveChanges(resolved, save, resolve);
    throw failure;
  }
};
