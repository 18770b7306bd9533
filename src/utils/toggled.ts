/** The list without the value if it was there, otherwise with it at the end */
export const toggled = <Value>(
  values: readonly Value[],
  value: Value,
  keyOf: (value: Value) => unknown = (one) => one,
) => {
  const others = values.filter((other) => keyOf(other) !== keyOf(value));
  return others.length < values.length ? others : [...values, value];
};

export const toggledById = <Thing extends { id: unknown }>(
  things: readonly Thing[],
  thing: Thing,
) => toggled(things, thing, ({ id }) => id);
