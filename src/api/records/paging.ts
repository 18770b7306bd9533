import type { HttpReply, PageInfo, Refusal } from './reply';

/** A page of the newer services: rows and paging stand at the top of the body. */
export type PagedReply<Row> = HttpReply<{ data: Row[]; page: PageInfo }>;

/** The same from the services that answer with an envelope; nothing to list comes as null. */
export type PagedAnswer<Row> =
  { code: 200; data: Row[] | null; page: PageInfo } | HttpReply<Refusal>;

/** How the older services are asked for a page: `sort` is the field, `sort_by` the direction. */
export type PaginatorQuery = {
  page?: number;
  limit?: number;
  sort?: string;
  sort_by?: 'asc' | 'desc';
};

/** How the newer ones are asked: here `sort_by` is the field. */
export type PageQuery = {
  page_num?: number;
  page_size?: number;
  sort_by?: string;
  order?: 'asc' | 'desc';
};
