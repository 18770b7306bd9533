/** The body of a successful reply, handed to the caller itself. */
export type ReplyEnvelope<Data = unknown> = {
  code: 200;
  status?: string | number;
  message?: string;
  data: Data;
  page?: PageInfo;
};

/** The whole HTTP answer: what a caller gets when the body has no `code` 200. */
export type HttpReply<Body = unknown> = {
  status: number;
  headers: Record<string, unknown>;
  data: Body;
  code?: undefined;
};

/** A request that answers with an envelope, or tells in a bare body why not. */
export type Answer<Data> = ReplyEnvelope<Data> | HttpReply<Refusal>;

/** The body of a refusal: texts per field, or one text. */
export type Refusal = {
  code?: number;
  status?: string | number;
  message?: string | Record<string, string[]>;
  errors?: Record<string, string[]>;
};

/** What a request fails with. Without `response` the server wasn't reached or didn't answer. */
export type RequestFailure = {
  message: string;
  code?: string;
  request?: { responseText?: string };
  response?: { status: number; data?: Refusal };
};

/** One page of a list of the older services, asked for with `page` and `limit`. */
export type Paginator<Row> = {
  data: Row[];
  current_page: number;
  last_page: number;
  total?: number;
};

/** The paging beside `data` of the newer services, asked for with `page_num` and `page_size`. */
export type PageInfo = { page_num: number; total_page: number; total?: number };

export type Params = Record<string, unknown>;
