/**
 * Drops rows that came twice, and keeps the newer copy. New entries on the server push the last row
 * of one page onto the next; two rows with the same key would be drawn on top of each other.
 */
export const distinctRows = <Row>(
  rows: readonly Row[],
  keyOf: (row: Row, index: number) => string,
) => {
  const latest = new Map(rows.map((row, index) => [keyOf(row, index), row]));
  return latest.size === rows.length ? rows : [...latest.values()];
};
