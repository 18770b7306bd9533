/**
 * What came in meanwhile pushes the last row of a page onto the next, and it comes a second time,
 * perhaps changed. Two rows with one key would lie on top of each other.
 */
export const distinctRows = <Row>(
  rows: readonly Row[],
  keyOf: (row: Row, index: number) => string,
) => {
  const latest = new Map(rows.map((row, index) => [keyOf(row, index), row]));
  return latest.size === rows.length ? rows : [...latest.values()];
};
