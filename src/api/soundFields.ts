import { isTextField } from '../utils/isTextField';
import { textOf } from '../utils/textOf';

/** A refusal lists the reasons for each field. */
const isReasons = (value: unknown) =>
  Array.isArray(value) && value.every((reason) => typeof reason === 'string');

/**
 * An axios option that turns null fields into absent ones, since some services leave out empty
 * fields and others send null. So check with `== null`, even where a record's type has null. Nulls
 * inside a list stay. A text that is none is absent, too.
 */
export const soundFields = {
  parseReviver(this: unknown, field: string, value: unknown) {
    if (value === null) return field && !Array.isArray(this) ? undefined : value;
    return isTextField(field) && !isReasons(value) ? textOf(value) : value;
  },
};
