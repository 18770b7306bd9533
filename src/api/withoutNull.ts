/**
 * What a service has nothing for, one leaves out and the other writes as null. For a client of the
 * back end: here it is always absent, also where a record's type has null, so ask for `== null`. A
 * list keeps its places.
 */
export const withoutNull = {
  parseReviver(this: unknown, field: string, value: unknown) {
    return value === null && field && !Array.isArray(this) ? undefined : value;
  },
};
