/**
 * What a field says that holds a text in every record. Some services write a number there; anything
 * else comes from a script, and would end each screen that shows it.
 */
export const textOf = (value: unknown) => {
  if (typeof value === 'number') return String(value);
  return typeof value === 'string' ? value : undefined;
};
