import { isSame } from '../../utils/isSame';

type KeyOf<Row> = (row: Row, index: number) => string;

/**
 * What came in meanwhile pushes the last row of a page onto the next, and it comes a second time. Two
 * rows with one key would lie on top of each other.
 */
export const distinctRows = <Row>(rows: readonly Row[], keyOf: KeyOf<Row>) => {
  const known = new Map<string, Row>();
  const distinct = rows.filter((row, index) => {
    const key = keyOf(row, index);
    const isRepeated = known.has(key) && isSame(known.get(key), row);
    known.set(key, row);
    return !isRepeated;
  });
  return distinct.length === rows.length ? rows : distinct;
};
