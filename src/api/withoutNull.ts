/**
 * An axios option that turns null fields into absent ones, since some services leave out empty
 * fields and others send null. So check with `== null`, even where a record's type has null. Nulls
 * inside a list stay.
 */
export const withoutNull = {
  parseReviver(this: unknown, field: string, value: unknown) {
    return value === null && field && !Array.isArray(this) ? undefined : value;
  },
};
