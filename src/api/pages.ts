import { useIsFocused } from '@react-navigation/native';
import { type QueryKey, useInfiniteQuery } from '@tanstack/react-query';
import { useMemo } from 'react';

type Paged<Row> = { data: Row[] | null; total?: number } & (
  | { current_page: number; last_page: number }
  | { page?: { page_num: number; total_page: number; total?: number } }
  | { meta?: { page?: number; current_page?: number; last_page: number; total?: number } }
);

/**
 * One page of a list. The services tell the paging beside the rows, in `page` or in `meta`; one
 * without paging is the whole list.
 */
type PageAnswer<Row> = Paged<Row> | Row[] | null;

export type Page<Row> = { rows: Row[]; page: number; lastPage: number; total?: number };

export const pageOf = <Row>(answer: PageAnswer<Row>): Page<Row> => {
  // An empty list may come as nothing at all.
  if (!answer || Array.isArray(answer)) return { rows: answer ?? [], page: 1, lastPage: 1 };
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

/** All that an answer lists, for who asks for no further page */
export const rowsOf = <Row>(answer: PageAnswer<Row>) => pageOf(answer).rows;

/** The rows of all pages, for what isn't a list to scroll. */
export const allRows = async <Row>(load: (page: number) => Promise<PageAnswer<Row>>) => {
  const { rows, lastPage } = pageOf(await load(1));
  const others = Array.from({ length: Math.max(lastPage - 1, 0) }, (_, index) => load(index + 2));
  return rows.concat(...(await Promise.all(others)).map(rowsOf));
};

type Options<Row> = {
  queryKey: QueryKey;
  load: (page: number) => Promise<PageAnswer<Row>>;
  enabled?: boolean;
  /** In milliseconds, while the doctor looks at the list */
  refetchInterval?: number;
};

/** A screen's list that loads page by page, see `useScreenQuery`; `PagedList` draws it. */
export const usePages = <Row>({
  queryKey,
  load,
  enabled = true,
  refetchInterval,
}: Options<Row>) => {
  const isFocused = useIsFocused();
  const query = useInfiniteQuery({
    queryKey,
    queryFn: async ({ pageParam }) => pageOf(await load(pageParam)),
    initialPageParam: 1,
    // Counted here: a service that names another page, or none, would be asked for one again and again.
    getNextPageParam: ({ lastPage }, _, asked) => (asked < lastPage ? asked + 1 : undefined),
    enabled: isFocused && enabled,
    refetchInterval,
  });
  const rows = useMemo(() => query.data?.pages.flatMap((page) => page.rows), [query.data]);
  return { ...query, rows, total: query.data?.pages[0]?.total };
};

export type Pages<Row> = ReturnType<typeof usePages<Row>>;

/**
 * For the end of a list. A page that failed is asked for again by the doctor, not by scrolling. When
 * rows have gone from the pages before, those after them have moved up and one would be missing: all
 * are read anew then.
 */
export const fetchMore = async <Row>(pages: Pages<Row>) => {
  if (!pages.hasNextPage || pages.isFetching || pages.isFetchNextPageError) return;
  const { data } = await pages.fetchNextPage();
  if (Number(data?.pages.at(-1)?.total) < Number(data?.pages[0]?.total)) await pages.refetch();
};
