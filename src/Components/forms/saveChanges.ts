import { type Changes, mergeChanges, pick, rebaseChanges } from './formChanges';

/** Puts the doctor's changes into the record as the server has it now. */
export type Merge<Values> = (theirs: Values) => Promise<Values>;

/** Others have changed the same fields, and the doctor goes on editing or has left. */
export class Unresolved extends Error {}

/** The doctor has answered. The record may have changed while he was thinking. */
class Resolved extends Error {}

type Options<Values, Saved> = {
  /** Reads the record anew and sends what `merge` returns. */
  save: (merge: Merge<Values>) => Promise<Saved>;
  /** The doctor's changes to the record as it is then */
  changesTo: (theirs: Values) => Changes<Values>;
  /**
   * Others have changed the same `fields`. Returns those in which their values stay, then `save`
   * runs again; or undefined to save nothing.
   */
  resolve: (theirs: Values, fields: (keyof Values)[]) => Promise<(keyof Values)[] | undefined>;
  /** Hears of the changes just before they are sent. */
  onSend: (changes: Changes<Values>) => void;
};

export const saveChanges = async <Values extends object, Saved>({
  save,
  changesTo,
  resolve,
  onSend,
}: Options<Values, Saved>) => {
  /** The changes as the doctor's answer has left them */
  let settled: Changes<Values> | undefined;
  const merge: Merge<Values> = async (theirs) => {
    const changes = settled ?? changesTo(theirs);
    const { merged, conflicts } = mergeChanges(theirs, changes);
    if (conflicts.length === 0) {
      onSend(changes);
      return merged;
    }
    const kept = await resolve(theirs, conflicts);
    if (!kept) throw new Unresolved();
    const mine = { ...changes.mine, ...pick(theirs, kept) };
    settled = rebaseChanges({ mine, base: changes.base }, pick(theirs, conflicts));
    throw new Resolved();
  };
  while (true) {
    try {
      return await save(merge);
    } catch (failure) {
      if (!(failure instanceof Resolved)) throw failure;
    }
  }
};
