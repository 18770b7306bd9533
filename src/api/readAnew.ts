import type { Page } from './pages';

/** The page of the first row on the screen, and how its list tells rows apart */
export type Sight = { page: number; keyOf: (row: never) => unknown };

/** Short rows fill up to three pages of a screen, and the page above comes into sight next. */
export const isNear = (sight: Sight | undefined, index: number) =>
  !sight || (index >= sight.page - 1 && index <= sight.page + 2);

type Reading<Row> = {
  sight?: Sight;
  /** The others near have just been read. */
  onlyOld?: boolean;
  read: (page: number) => Promise<Page<Row>>;
};

/**
 * Reads a list anew where the doctor has scrolled to, so that it costs the same however far that is:
 * pages out of sight stay as `isOld` until they come near. If rows have moved, those pages would lack
 * some or show them twice, so all are read, and all together.
 */
export const readAnew = async <Row>(
  known: Page<Row>[],
  { sight, onlyOld, read }: Reading<Row>,
): Promise<Page<Row>[]> => {
  const keyOf = (row?: Row) => String(sight?.keyOf(row as never));
  const keysOf = ({ rows }: Page<Row>) => rows.map(keyOf).join();
  const isWanted = (page: Page<Row>, index: number) =>
    isNear(sight, index) && (page.isOld || !onlyOld);

  const fresh = await Promise.all(
    known.map((page, index) => (isWanted(page, index) ? read(index + 1) : undefined)),
  );
  const newest = fresh.find((page) => page);
  const haveMoved = known.some((page, index) => {
    const now = fresh[index];
    return now && keysOf(now) !== keysOf(page);
  });
  const pages = await Promise.all(
    known.map((page, index) => {
      if (fresh[index]) return fresh[index];
      if (haveMoved) return read(index + 1);
      const { lastPage, total } = newest ?? page;
      return { ...page, lastPage, total, isOld: page.isOld || !isNear(sight, index) };
    }),
  );
  const lastPage = Math.max(pages[0]?.lastPage ?? 1, 1);
  const end = known.at(-1)?.rows.at(-1);
  const isEndGone =
    haveMoved && end && !pages.some(({ rows }) => rows.some((row) => keyOf(row) === keyOf(end)));
  // New rows have pushed it onto the next page: without it, whoever reads there would lose his place.
  if (isEndGone && pages.length < lastPage) pages.push(await read(pages.length + 1));
  return pages.slice(0, lastPage);
};
