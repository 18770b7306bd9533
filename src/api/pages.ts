import { type QueryKey, useInfiniteQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import type { Answer, HttpReply, Paginator, ReplyEnvelope } from './records/reply';
import { dataOf, Refused } from './request';

export type Page<Row> = { rows: Row[]; page: number; lastPage: number };

/** A page of the older services, whose paging lies inside `data`. */
export const pageOfPaginator = <Row>(answer: Answer<Paginator<Row>>): Page<Row> => {
  const { data, current_page, last_page } = dataOf(answer);
  return { rows: data, page: current_page, lastPage: last_page };
};

/** A page of the newer services, whose paging stands beside `data`. */
export const pageOfEnvelope = <Row>(
  answer: ReplyEnvelope<Row[]> | HttpReply<Partial<ReplyEnvelope<Row[]>>>,
): Page<Row> => {
  const body = answer.code === 200 ? answer : answer.data;
  if (!body?.data) throw new Refused(answer as HttpReply);
  return {
    rows: body.data,
    page: body.page?.page_num ?? 1,
    lastPage: body.page?.total_page ?? 1,
  };
};

/** A list that loads page by page; `PagedList` draws it. */
export const usePages = <Row>({
  queryKey,
  load,
  enabled,
}: {
  queryKey: QueryKey;
  load: (page: number) => Promise<Page<Row>>;
  enabled?: boolean;
}) => {
  const query = useInfiniteQuery({
    queryKey,
    queryFn: ({ pageParam }) => load(pageParam),
    initialPageParam: 1,
    getNextPageParam: ({ page, lastPage }) => (page < lastPage ? page + 1 : undefined),
    enabled,
  });
  const rows = useMemo(() => query.data?.pages.flatMap((page) => page.rows), [query.data]);
  return { ...query, rows };
};

export type Pages<Row> = ReturnType<typeof usePages<Row>>;

/** For the end of a list. A page that failed is asked for again by the doctor, not by scrolling. */
export const fetchMore = <Row>(pages: Pages<Row>) => {
  if (pages.hasNextPage && !pages.isFetching && !pages.isFetchNextPageError)
    void pages.fetchNextPage();
};
