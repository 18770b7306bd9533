import type { IncomingMessage } from 'node:http';
import type { Account } from './doctors/accounts.ts';
import { inAskedOrder } from './inAskedOrder.ts';
import type { Session } from './sessions.ts';
import { withoutAccents } from './withoutAccents.ts';

/** One request as an area's handler sees it. */
export type Call = {
  /** What the path's `:names` stand for. */
  params: Record<string, string>;
  query: URLSearchParams;
  /** The JSON body, or the fields of a form. */
  // biome-ignore lint/suspicious/noExplicitAny: each handler knows its own body
  body: any;
  files: Record<string, File>;
  /** All files of a form in their order; several may share a name. */
  uploads: File[];
  session: Session;
  /** Who is signed in. */
  account: Account;
  request: IncomingMessage;
};

export type Handler = (call: Call) => unknown;

/**
 * An area's requests by "VERB path", the path as the app writes it: `GET api/doctor/notices/:id`.
 * A last part `*name` stands for the whole rest of a path.
 */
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

/** A web page of the platform's own, the only kind that browsers run. */
export class Page extends Reply {}

export const asPage = (html: string) =>
  new Page(200, Buffer.from(html), { 'Content-Type': 'text/html; charset=utf-8' });

/** Thrown by a handler that refuses. 401 is kept for a dead session. */
export const refusal = (status: number, body: unknown) => new Reply(status, body);

/** The same for what a doctor has entered into one field of a form. */
export const mistake = (field: string, text: string, status = 422) =>
  refusal(status, { errors: { [field]: [text] } });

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

/** The full address of a path on this server, as the phone that asks knows the server. */
export const addressOf = (request: IncomingMessage, path: string) =>
  `http://${request.headers.host}/${path}`;

/** The same with full addresses in place of the texts that begin with "storage/" */
export const withAddresses = <Data>(request: IncomingMessage, data: Data): Data =>
  JSON.parse(JSON.stringify(data).replaceAll('"storage/', `"${addressOf(request, 'storage/')}`));

/** A page of `rows` as `page` and `limit` ask for it. Nobody gets all by asking for no `limit`. */
export const paginator = <Row>(rows: Row[], query: URLSearchParams, defaultLimit = 15) => {
  const limit = Number(query.get('limit')) || defaultLimit;
  const current_page = Number(query.get('page')) || 1;
  return {
    data: inAskedOrder(rows, query).slice((current_page - 1) * limit, current_page * limit),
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
    data: inAskedOrder(rows, query).slice((page_num - 1) * size, page_num * size),
    page: {
      page_num,
      total_page: Math.max(Math.ceil(rows.length / size), 1),
      total: rows.length,
    },
  };
};

/** Whether one of the texts holds the words, without regard to case and accents. */
export const matches = (
  words: string | null | undefined,
  ...texts: (string | null | undefined)[]
) => !words || texts.some((text) => text && withoutAccents(text).includes(withoutAccents(words)));

type Route = { verb: string; parts: string[]; handler: Handler; isOpen: boolean };

const routeOf = ([key, entry]: [string, Requests[string]]): Route => {
  const [verb = '', path = ''] = key.split(' ');
  const isOpen = typeof entry === 'object';
  return { verb, parts: path.split('/'), handler: isOpen ? entry.open : entry, isOpen };
};

/** Part of a path; one that nobody can have encoded stays as it is. */
export const decoded = (part: string) => {
  try {
    return decodeURIComponent(part);
  } catch {
    return part;
  }
};

const isName = (part: string) => /^[:*]/.test(part);

/** What the path's names stand for, when the route fits the path. */
const paramsOf = (route: Route, parts: string[]) => {
  const last = route.parts.length - 1;
  const takesRest = route.parts[last]?.startsWith('*');
  if (takesRest ? parts.length <= last : parts.length !== last + 1) return undefined;
  const params: Record<string, string> = {};
  for (const [index, expected] of route.parts.entries()) {
    const given = takesRest && index === last ? parts.slice(last).join('/') : parts[index];
    if (isName(expected)) params[expected.slice(1)] = decoded(given ?? '');
    else if (expected !== given) return undefined;
  }
  return params;
};

/** Finds the handler of a request; a written-out path wins over one with a `:name` in its place. */
export const createRouter = (areas: Requests[]) => {
  const routes = areas
    .flatMap((area) => Object.entries(area).map(routeOf))
    .sort((a, b) => a.parts.filter(isName).length - b.parts.filter(isName).length);

  const known = new Set<string>();
  for (const { verb, parts } of routes) {
    const key = `${verb} ${parts.map((part) => (isName(part) ? '*' : part)).join('/')}`;
    if (known.has(key)) console.warn(`Two areas answer ${key}; the first one wins`);
    known.add(key);
  }

  return (verb: string, path: string) => {
    const parts = path.split('/').filter(Boolean);
    for (const route of routes) {
      const params = route.verb === verb && paramsOf(route, parts);
      if (params) return { ...route, params };
    }
    return undefined;
  };
};
