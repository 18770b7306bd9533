type Key = string | number | Date;

const isDirection = (word: string | null) => word === 'asc' || word === 'desc';

/**
 * The rows sorted as a list asks for them, if all have the field: as `created_at`, or as `createdAt`.
 * Without it they stay as they are.
 */
export const inAskedOrder = <Row>(rows: Row[], query: URLSearchParams) => {
  // The older services are asked for a field by `sort`, the newer ones by `sort_by`.
  const words = ['sort', 'sort_by', 'order'].map((name) => query.get(name));
  const field = words.find((word) => word && !isDirection(word));
  const direction = words.find(isDirection);
  if (!field || !direction) return rows;

  const ownName = field.replace(/_(.)/g, (_, letter: string) => letter.toUpperCase());
  const keyed = rows.flatMap((row) => {
    const values = row as Record<string, Key | null | undefined>;
    const key = values[ownName] ?? values[field];
    return key == null ? [] : [{ row, key }];
  });
  if (keyed.length < rows.length) return rows;
  const sign = direction === 'desc' ? -1 : 1;
  keyed.sort((a, b) => sign * (Number(a.key > b.key) - Number(a.key < b.key)));
  return keyed.map(({ row }) => row);
};
