/** A deep copy in which a reference back to one of its own ancestors becomes null. */
export const withoutCycles = (value: unknown, ancestors: object[] = []): unknown => {
  if (typeof value !== 'object' || value === null) return value;
  if (ancestors.includes(value)) return null;
  const path = [...ancestors, value];
  if (Array.isArray(value)) return value.map((item) => withoutCycles(item, path));
  return Object.fromEntries(
    Object.entries(value).map(([key, item]) => [key, withoutCycles(item, path)]),
  );
};
