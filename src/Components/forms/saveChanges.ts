import { type Changes, mergeChanges, rebaseChanges } from './formChanges';

/** Puts the doctor's changes into the record as the server has it now. */
export type Merge<Values> = (theirs: Values) => Promise<Values>;

/** Others have changed the same fields, and the doctor goes on editing or has left. */
export class Unresolved extends Error {}

/** The doctor has answered. The record may have changed while he was thinking. */
class Resolved extends Error {}

const pick = <Values extends object>(values: Values, fields: (keyof Values)[]) =>
  Object.fromEntries(fields.map((field) => [field, values[field]])) as Partial<Values>;

/**
 * Runs `save`, which reads the record anew and sends what `merge` returns. If others have changed the
 * same fields as the doctor, `resolve` returns those in which their values stay, or undefined to save
 * nothing; then `save` runs again.
 */
export const saveChanges = async <Values extends object, Saved>(
  changes: Changes<Values>,
  save: (merge: Merge<Values>) => Promise<Saved>,
  resolve: (theirs: Values, fields: (keyof Values)[]) => Promise<(keyof Values)[] | undefined>,
): Promise<Saved> => {
  let resolved = changes;
  const merge: Merge<Values> = async (theirs) => {
    const { merged, conflicts } = mergeChanges(theirs, changes);
    if (conflicts.length === 0) return merged;
    const kept = await resolve(theirs, conflicts);
    if (!kept) throw new Unresolved();
    const mine = { ...changes.mine, ...pick(theirs, kept) };
    resolved = rebaseChanges({ mine, base: changes.base }, pick(theirs, conflicts));
    throw new Resolved();
  };
  try {
    return await save(merge);
  } catch (failure) {
    if (failure instanceof Resolved) return saveChanges(resolved, save, resolve);
    throw failure;
  }
};
