import { useIsFocused } from '@react-navigation/native';
import { type InfiniteData, type QueryKey, useInfiniteQuery } from '@tanstack/react-query';
import { useMemo, useRef } from 'react';
import { REFRESH } from '../utils/queryClient';
import { pauseOf } from './useScreenQuery';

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
  refetchInterval?: number | false;
};

/** A screen's list that loads page by page, see `useScreenQuery`; `PagedList` draws it. */
export const usePages = <Row>({
  queryKey,
  load,
  enabled = true,
  refetchInterval = REFRESH,
}: Options<Row>) => {
  const isFocused = useIsFocused();
  const ahead = useRef<Promise<Page<Row>>[]>([]);
  const read = async (page: number) => pageOf(await load(page));
  const readAhead = (page: number) => {
    const answer = read(page);
    // When its turn comes it is asked for again: one break of the line may have cost several pages.
    answer.catch(() => delete ahead.current[page - 1]);
    return answer;
  };
  /** All known pages are asked for with the first one: whoever saves a form waits for the list below it. */
  const readInTurn = (page: number, known = 0) => {
    if (page === 1)
      ahead.current = Array.from({ length: known }, (_, index) => readAhead(index + 1));
    const asked = ahead.current[page - 1];
    delete ahead.current[page - 1];
    return asked ?? read(page);
  };
  const query = useInfiniteQuery({
    queryKey,
    queryFn: ({ pageParam, client }) =>
      readInTurn(pageParam, client.getQueryData<InfiniteData<Page<Row>>>(queryKey)?.pages.length),
    initialPageParam: 1,
    // We count the pages ourselves: a service that reports a wrong page number would be asked for
    // it for ever.
    getNextPageParam: ({ lastPage }, _, asked) => (asked < lastPage ? asked + 1 : undefined),
    enabled: isFocused && enabled,
    refetchInterval: (query) => pauseOf(query, refetchInterval),
  });
  const { data } = query;
  const rows = useMemo(() => data?.pages.flatMap((page) => page.rows), [data]);
  return { ...query, rows, total: data?.pages[0]?.total };
};

export type Pages<Row> = ReturnType<typeof usePages<Row>>;

/**
 * Loads the next page when the end of the list is reached; one that failed is loaded again only by
 * its button. If the total has shrunk, rows were deleted on earlier pages and the following ones
 * have moved up, so we would skip some: then everything is reloaded.
 */
export const fetchMore = async <Row>(pages: Pages<Row>) => {
  if (!pages.hasNextPage || pages.isFetching || pages.isFetchNextPageError) return;
  const { data } = await pages.fetchNextPage();
  if (Number(data?.pages.at(-1)?.total) < Number(data?.pages[0]?.total)) await pages.refetch();
};
