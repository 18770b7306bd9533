import type { IncomingMessage } from 'node:http';
import type { Account } from './identity/data.ts';
import type { Session } from './sessions.ts';

/** One request as an area's handler sees it. */
export type Call = {
  /** What the path's `:names` stand for. */
  params: Record<string, string>;
  query: URLSearchParams;
  /** The JSON body, or the fields of a form. */
  // biome-ignore lint/suspicious/noExplicitAny: each handler knows its own body
  body: any;
  files: Record<string, File>;
  session: Session;
  /** Who is signed in. */
  account: Account;
  request: IncomingMessage;
};

export type Handler = (call: Call) => unknown;

/** An area's requests by "VERB path", the path as the app writes it: `GET api/doctor/notices/:id`. */
export type Requests = Record<string, Handler | { open: Handler }>;

/** An answer other than HTTP 200 with JSON. */
export class Reply {
  readonly status: number;
  readonly body: unknown;
  readonly headers: Record<string, string>;

  constructor(status: number, body?: unknown, headers: Record<string, string> = {}) {
    this.status = status;
    this.body = body;
    this.headers = headers;
  }
}

/** Thrown by a handler that refuses. 401 is kept for a dead session. */
export const refusal = (status: number, body: unknown) => new Reply(status, body);

/** Marks a request that needs no session. */
export const open = (handler: Handler) => ({ open: handler });

/** The reply that reaches the app's caller as a body. */
export const envelope = (data: unknown, more: object = {}) => ({
  code: 200,
  status: 'success',
  message: 'OK',
  data,
  ...more,
});

/** A page of `rows` as `page` and `limit` ask for it. */
export const paginator = <Row>(rows: Row[], query: URLSearchParams, defaultLimit?: number) => {
  const limit = Number(query.get('limit')) || defaultLimit || Math.max(rows.length, 1);
  const current_page = Number(query.get('page')) || 1;
  return {
    data: rows.slice((current_page - 1) * limit, current_page * limit),
    current_page,
    last_page: Math.max(Math.ceil(rows.length / limit), 1),
    total: rows.length,
  };
};

/** A page of `rows` as `page_num` and `page_size` ask for it, for the place beside `data`. */
export const pageOf = <Row>(rows: Row[], query: URLSearchParams, defaultSize = 10) => {
  const size = Number(query.get('page_size')) || defaultSize;
  const page_num = Number(query.get('page_num')) || 1;
  return {
    data: rows.slice((page_num - 1) * size, page_num * size),
    page: {
      page_num,
      total_page: Math.max(Math.ceil(rows.length / size), 1),
      total: rows.length,
    },
  };
};

const plain = (text: string) =>
  text.normalize('NFD').replace(/\p{M}/gu, '').replace(/đ/gi, 'd').toLowerCase();

/** Whether one of the texts holds the words, without regard to case and accents. */
export const matches = (
  words: string | null | undefined,
  ...texts: (string | null | undefined)[]
) => !words || texts.some((text) => text && plain(text).includes(plain(words)));

type Route = { verb: string; parts: string[]; handler: Handler; isOpen: boolean };

const routeOf = ([key, entry]: [string, Requests[string]]): Route => {
  const [verb = '', path = ''] = key.split(' ');
  const isOpen = typeof entry === 'object';
  return { verb, parts: path.split('/'), handler: isOpen ? entry.open : entry, isOpen };
};

const isName = (part: string) => part.startsWith(':');

/** Finds the handler of a request; a written-out path wins over one with a `:name` in its place. */
export const createRouter = (areas: Requests[]) => {
  const routes = areas
    .flatMap((area) => Object.entries(area).map(routeOf))
    .sort((a, b) => a.parts.filter(isName).length - b.parts.filter(isName).length);

  return (verb: string, path: string) => {
    const parts = path.split('/').filter(Boolean);
    const route = routes.find(
      (candidate) =>
        candidate.verb === verb &&
        candidate.parts.length === parts.length &&
        candidate.parts.every((part, index) => isName(part) || part === parts[index]),
    );
    if (!route) return undefined;
    const params = Object.fromEntries(
      route.parts.flatMap((part, index) =>
        isName(part) ? [[part.slice(1), decodeURIComponent(parts[index] ?? '')]] : [],
      ),
    );
    return { ...route, params };
  };
};
