import { isSame } from '../../utils/isSame';
import { typedText } from '../../utils/typedText';

/** The fields that the doctor has changed in a form: his values, and those that he replaced */
export type Changes<Values> = { mine: Partial<Values>; base: Partial<Values> };

export const NO_CHANGES: Changes<object> = { mine: {}, base: {} };

const keysOf = <Values extends object>(values: Values) => Object.keys(values) as (keyof Values)[];

export const pick = <Values extends object>(values: Values, fields: (keyof Values)[]) =>
  Object.fromEntries(fields.map((field) => [field, values[field]])) as Partial<Values>;

/**
 * A field that has its former value again no longer counts as changed, unless the record has another
 * one by now.
 */
export const addChanges = <Values extends object>(
  changes: Changes<Values>,
  initial: Partial<Values>,
  added: Partial<Values>,
): Changes<Values> => {
  const mine = { ...changes.mine, ...added };
  const base = { ...changes.base };
  for (const field of keysOf(added)) {
    if (!(field in base)) base[field] = initial[field];
    if (!isSame(mine[field], base[field]) || !isSame(initial[field], base[field])) continue;
    delete mine[field];
    delete base[field];
  }
  return keysOf(mine).length ? { mine, base } : (NO_CHANGES as Changes<Values>);
};

/**
 * The doctor knows that others have saved `theirs`: these values cause no conflict any more. What he
 * has taken over from others stays as long as a form has something else in `initial`.
 */
export const rebaseChanges = <Values extends object>(
  changes: Changes<Values>,
  theirs: Partial<Values>,
  initial: Partial<Values> = changes.base,
) => {
  const base = { ...changes.base, ...theirs };
  return addChanges({ mine: changes.mine, base }, { ...initial, ...theirs }, changes.mine);
};

/** The same doctor or tag can come with more or fewer fields, depending on the endpoint. */
const identityOf = (value: unknown) =>
  JSON.stringify(value, (_, part) => {
    if (typeof part === 'string') return typedText(part);
    return part?.id ?? part?.user_id ?? part?.value ?? part;
  });

const isEqual = (one: unknown, other: unknown) => identityOf(one) === identityOf(other);

const without = (list: unknown[], others: unknown[]) =>
  list.filter((item) => !others.some((other) => isEqual(item, other)));

/** What the doctor has added to a list or removed from it is added or removed here, too. */
const mergeLists = (theirs: unknown[], base: unknown[], mine: unknown[]) => {
  const kept = without(theirs, without(base, mine));
  return [...kept, ...without(without(mine, base), kept)];
};

/**
 * Puts the doctor's changes into the record as the server has it now. `conflicts` are the fields that
 * somebody else has changed as well; there the doctor's values are taken.
 */
export const mergeChanges = <Values extends object>(
  theirs: Values,
  { mine, base }: Changes<Values>,
) => {
  const merged: Values = { ...theirs, ...mine };
  const conflicts = keysOf(mine).filter((field) => {
    const versions = [theirs[field], base[field], mine[field]] as const;
    const [their, former, own] = versions;
    if (isEqual(their, former) || isEqual(their, own)) return false;
    if (!versions.every(Array.isArray)) return true;
    merged[field] = mergeLists(...(versions as never as [[], [], []])) as Values[keyof Values];
    return false;
  });
  return { merged, conflicts };
};

/**
 * The answers to earlier saves may have got lost. What the record has from these `unconfirmed`
 * changes is the doctor's own: no conflict, and changed once more if the form says something else by
 * now.
 */
export const addArrived = <Values extends object>(
  changes: Changes<Values>,
  values: Values,
  theirs: Values,
  unconfirmed: Changes<Values>[],
) => {
  const arrived: Partial<Values> = {};
  for (const sent of unconfirmed) {
    const { merged } = mergeChanges(theirs, sent);
    for (const field of keysOf(sent.mine))
      if (isEqual(merged[field], theirs[field])) arrived[field] = sent.mine[field];
  }
  const mine = { ...changes.mine, ...pick(values, keysOf(arrived)) };
  return rebaseChanges({ mine, base: changes.base }, arrived);
};
