/** Tells the items of each key, in their order. */
export const groupBy = <Item>(items: Item[], keyOf: (item: Item) => unknown) => {
  const groups = new Map<unknown, Item[]>();
  for (const item of items) {
    const group = groups.get(keyOf(item));
    if (group) group.push(item);
    else groups.set(keyOf(item), [item]);
  }
  return (key: unknown) => groups.get(key) ?? [];
};
