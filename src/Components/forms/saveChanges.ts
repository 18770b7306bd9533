import { rememberDoctor } from '../../session/currentSession';
import type { Kept } from '../../session/useKept';
import { askWhoseVersion } from './askWhoseVersion';
import { addArrived, type Changes, mergeChanges, pick, rebaseChanges } from './formChanges';

/** Puts the doctor's changes into the record as the server has it now. */
export type Merge<Values> = (theirs: Values) => Promise<Values>;

/** Others have changed the same fields, and the doctor goes on editing or has left. */
export class Unresolved extends Error {}

/** The doctor has answered. The record may have changed while he was thinking. */
class Resolved extends Error {}

export type SaveOptions<Values, Saved> = {
  /**
   * To update a record, read it anew and send what `merge` returns: a colleague may have changed it
   * since the form was opened. If `merge` has to ask the doctor, `save` runs again with his answer.
   */
  save: (values: Values, merge: Merge<Values>) => Promise<Saved>;
  /**
   * The doctor and somebody else have changed the same `fields`. Returns those in which the other
   * values stay; undefined saves nothing and keeps the form open. By default the doctor is shown the
   * other texts and asked.
   */
  onConflict?: (
    theirs: Values,
    fields: (keyof Values)[],
    mine: Values,
  ) => Promise<(keyof Values)[] | undefined>;
  /**
   * How that question shows fields that are no texts. The doctor's values win where it can't, or
   * where both read the same.
   */
  describe?: (values: Values) => Partial<Record<keyof Values, string>>;
};

type Entries<Values> = {
  values: Values;
  changes: Changes<Values>;
  change: (edit: Partial<Values>) => void;
  rebase: (theirs: Partial<Values>) => void;
  /**
   * Changes that were sent, but not confirmed: the record may have them, or a part of them. They are
   * noted before the server answers, because the session may end until then.
   */
  unconfirmed: Kept<Changes<Values>[]>;
  /** Whether the doctor can be asked */
  isThere: () => boolean;
};

/** Saves a form's entries, and leaves alone what others have changed in the record meanwhile. */
export const saveChanges = async <Values extends object, Saved>({
  values,
  changes,
  change,
  rebase,
  unconfirmed,
  isThere,
  save,
  describe,
  onConflict = (theirs, fields, mine) => {
    const shown = (version: Values) => ({ ...version, ...describe?.(version) });
    return askWhoseVersion(shown(theirs), shown(mine), fields);
  },
}: Entries<Values> & SaveOptions<Values, Saved>) => {
  const isSameDoctor = rememberDoctor();
  const earlier = unconfirmed.read() ?? [];
  /** The changes as the doctor's answer has left them */
  let settled: Changes<Values> | undefined;

  const merge: Merge<Values> = async (theirs) => {
    const current = settled ?? addArrived(changes, values, theirs, earlier);
    const { merged, conflicts } = mergeChanges(theirs, current);
    if (conflicts.length === 0) {
      unconfirmed.write([...earlier, current]);
      return merged;
    }
    const kept = isThere() && (await onConflict(theirs, conflicts, values));
    // While he was asked, his session may have ended, and another doctor signed in.
    if (!kept || !isSameDoctor()) throw new Unresolved();
    // Should the save fail, the form shows what he has chosen, and he isn't asked again.
    rebase(pick(theirs, conflicts));
    change(pick(theirs, kept));
    const mine = { ...current.mine, ...pick(theirs, kept) };
    settled = rebaseChanges({ mine, base: current.base }, pick(theirs, conflicts));
    throw new Resolved();
  };

  while (true) {
    try {
      const saved = await save(values, merge);
      unconfirmed.end();
      return saved;
    } catch (failure) {
      if (failure instanceof Resolved) continue;
      throw failure;
    }
  }
};
