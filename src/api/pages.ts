import { useIsFocused } from '@react-navigation/native';
import {
  type InfiniteData,
  onlineManager,
  type Query,
  type QueryFunction,
  type QueryKey,
  useInfiniteQuery,
} from '@tanstack/react-query';
import { useEffect, useMemo, useRef } from 'react';
import { queryClient, REFRESH } from '../utils/queryClient';
import { isNear, readAnew, type Sight } from './readAnew';

/** How a list may be sorted, in the words of the older services */
export const NEWEST_FIRST = { sort: 'created_at', sort_by: 'desc' } as const;
export const LAST_CHANGED_FIRST = { sort: 'updated_at', sort_by: 'desc' } as const;

type Paged<Row> = { data: Row[] | null; total?: number } & (
  | { current_page: number; last_page: number }
  | { page?: { page_num: number; total_page: number; total?: number } }
  | { meta?: { page?: number; current_page?: number; last_page: number; total?: number } }
);

/**
 * One page of a list, in the forms that the services use: paging beside the rows, in `page`, or in
 * `meta`. A list without paging is complete.
 */
type PageAnswer<Row> = Paged<Row> | Row[] | null;

export type Page<Row> = {
  rows: Row[];
  page: number;
  lastPage: number;
  total?: number;
  /** It was out of sight when the list was read anew. */
  isOld?: boolean;
};

export const pageOf = <Row>(answer: PageAnswer<Row>): Page<Row> => {
  // An empty list may come as nothing at all; an answer without a body is an empty text.
  if (!answer || Array.isArray(answer)) return { rows: answer || [], page: 1, lastPage: 1 };
  const rows = answer.data ?? [];
  if ('last_page' in answer)
    return { rows, page: answer.current_page, lastPage: answer.last_page, total: answer.total };
  if ('meta' in answer && answer.meta) {
    const { page, current_page, last_page, total } = answer.meta;
    return { rows, page: page ?? current_page ?? 1, lastPage: last_page, total };
  }
  const { page_num = 1, total_page = 1, total } = ('page' in answer && answer.page) || {};
  return { rows, page: page_num, lastPage: total_page, total };
};

/**
 * Of a service that doesn't tell how long its list is: any number of pages may follow a full one. When
 * the list is read anew, it would be cut at a lower number.
 */
export const uncountedPage = <Row>(data: Row[] | null, page: number, isFull: boolean) => ({
  data,
  current_page: page,
  last_page: isFull ? Number.POSITIVE_INFINITY : page,
});

/** The rows of an answer, where further pages aren't needed */
export const rowsOf = <Row>(answer: PageAnswer<Row>) => pageOf(answer).rows;

/** Loads all pages at once, for what isn't shown as a scrolling list. */
export const allRows = async <Row>(load: (page: number) => Promise<PageAnswer<Row>>) => {
  const { rows, lastPage } = pageOf(await load(1));
  const others = Array.from({ length: Math.max(lastPage - 1, 0) }, (_, index) => load(index + 2));
  return rows.concat(...(await Promise.all(others)).map(rowsOf));
};

type Options<Row> = {
  queryKey: QueryKey;
  load: (page: number) => Promise<PageAnswer<Row>>;
  enabled?: boolean;
  /** See `READ_ONCE`. */
  refetchInterval?: false;
};

/** As many pages as are near a screen, see `readAnew`, and the rows that most lists have there */
const FEW = { pages: 4, rows: 100 };

/**
 * After a large reading there is a longer pause: some lists have pages of a thousand rows, and all pages
 * are read where rows move each time. What a patient sends comes with a push, which doesn't wait for it.
 */
export const pauseAfter = (rows = 0, pages = 1) =>
  REFRESH * Math.max(1, pages / FEW.pages, rows / FEW.rows);

const pauseAfterPages = <Row>(pages: Page<Row>[] = []) => {
  const read = pages.filter(({ isOld }) => !isOld);
  const rows = read.reduce((sum, page) => sum + page.rows.length, 0);
  return pauseAfter(rows, read.length);
};

/** A screen's list that loads page by page, see `useScreenQuery`; `PagedList` draws it. */
export const usePages = <Row>({ queryKey, load, enabled = true, ...options }: Options<Row>) => {
  const isFocused = useIsFocused();
  const sight = useRef<Sight>(undefined);
  /** Pages have come near that are older than the rest. */
  const isCatchingUp = useRef(false);
  const read = async (page: number) => pageOf(await load(page));
  /** Where the library would ask for one page after the other */
  const readTogether = async (goOn: QueryFunction<unknown>, context: never, query: Query) => {
    const known = query.state.data as InfiniteData<Page<Row>, number> | undefined;
    if (!known || query.state.fetchMeta?.fetchMore) return goOn(context);
    const onlyOld = isCatchingUp.current;
    isCatchingUp.current = false;
    const pages = await readAnew(known.pages, { sight: sight.current, onlyOld, read });
    return { pages, pageParams: pages.map((_, index) => index + 1) };
  };
  const query = useInfiniteQuery({
    queryKey,
    queryFn: ({ pageParam }) => read(pageParam),
    // Its type knows single pages only.
    persister: readTogether as never,
    initialPageParam: 1,
    // We count the pages ourselves: a service that reports a wrong page number would be asked for
    // it for ever.
    getNextPageParam: ({ lastPage }, _, asked) => (asked < lastPage ? asked + 1 : undefined),
    enabled: isFocused && enabled,
    refetchInterval: ({ state }) => onlineManager.isOnline() && pauseAfterPages(state.data?.pages),
    ...options,
  });
  const { data, isError, refetch } = query;
  const rows = useMemo(() => data?.pages.flatMap((page) => page.rows), [data]);

  const renewNear = () => {
    const isOldNear = data?.pages.some((page, index) => page.isOld && isNear(sight.current, index));
    // Asked now, as the last drawing may not know of it yet: a reading after a save must not give way.
    const isIdle = queryClient.getQueryState(queryKey)?.fetchStatus === 'idle';
    if (!isOldNear || !isFocused || !isIdle || isError) return;
    isCatchingUp.current = true;
    void refetch();
  };
  useEffect(renewNear);

  /** Which row is the first on the screen, for a list that says so */
  const seeFrom = (row: unknown, keyOf: Sight['keyOf']) => {
    const page = data?.pages.findIndex(({ rows }) => rows.includes(row as Row)) ?? -1;
    if (page < 0) return;
    sight.current = { page, keyOf };
    renewNear();
  };

  return { ...query, rows, total: data?.pages[0]?.total, seeFrom };
};

export type Pages<Row> = ReturnType<typeof usePages<Row>>;
/** Pages in a list that doesn't say where the doctor has scrolled to: all are read anew. */
export type PlainPages<Row> = Omit<Pages<Row>, 'seeFrom'>;

/**
 * Loads the next page when the end of the list is reached; one that failed is loaded again only by
 * its button. If the total has shrunk, rows were deleted on earlier pages and the following ones
 * have moved up, so we would skip some: then everything is reloaded.
 */
export const fetchMore = async <Row>(pages: PlainPages<Row>) => {
  if (!pages.hasNextPage || pages.isFetching || pages.isFetchNextPageError) return;
  const { data } = await pages.fetchNextPage();
  if (Number(data?.pages.at(-1)?.total) < Number(data?.pages[0]?.total)) await pages.refetch();
};
