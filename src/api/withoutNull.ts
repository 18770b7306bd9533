/**
 * What a service has nothing for, one leaves out and the other writes as null. For a client of the
 * back end: here it is always absent. A list keeps its places.
 */
export const withoutNull = {
  parseReviver(this: unknown, field: string, value: unknown) {
    return value === null && field && !Array.isArray(this) ? undefined : value;
  },
};
