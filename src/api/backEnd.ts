import type { AuthRequest, SentRequests } from './AuthRequest';
import type { HttpReply, ReplyEnvelope } from './records/reply';
import { Refused, request } from './request';

type Envelope = { code: 200; data: unknown };
type Listing = { data: readonly unknown[] | null } | { page: unknown };

type Unwrapped<Body> = 'data' extends keyof Body
  ? Body extends Listing
    ? Body
    : Body['data']
  : Body;

/**
 * The content of an answer without its wrapper. A list that comes with paging keeps it, see
 * `rowsOf`.
 */
type Opened<Reply> = [Extract<Reply, Envelope>] extends [never]
  ? Reply extends HttpReply<infer Body>
    ? Unwrapped<Body>
    : never
  : Extract<Reply, Envelope> extends { page: unknown }
    ? Extract<Reply, Envelope>
    : Extract<Reply, Envelope>['data'];

type Operation = Exclude<keyof SentRequests, 'get' | 'post' | 'put' | 'delete' | '_errorHandler'>;

type BackEnd = {
  [Name in Operation]: SentRequests[Name] extends (...args: infer Args) => Promise<infer Reply>
    ? (...args: Args) => Promise<Opened<Reply>>
    : never;
};

type AnyReply = ReplyEnvelope | HttpReply;

const WRAPPING = [
  'data',
  'code',
  'status',
  'success',
  'message',
  'error',
  'errors',
  'err',
  'page',
] as const;

type Wrapper = { [Field in (typeof WRAPPING)[number]]?: unknown };

const isOnlyWrapper = (body: object) =>
  Object.keys(body).every((field) => (WRAPPING as readonly string[]).includes(field));

/** Only in a wrapper: a record has fields of these names, too, as a doctor has a `code`. */
const isRefusal = (body: Wrapper) =>
  isOnlyWrapper(body) &&
  (!!body.error || !!body.err || body.status === 'error' || Number(body.code) > 299);

/** Whatever broke inside the server, it may have done what was asked before. */
const statusOf = (code: number) => (code >= 500 && code <= 599 ? code : 200);

const PAGING = ['page', 'meta', 'current_page'];

/** Whether the body is only a wrapper around one record. A list stays together with its paging. */
const isWrapped = (body: object) =>
  'data' in body && !Array.isArray(body.data) && isOnlyWrapper(body);

/** An empty list may come as null, and so not at all. */
const withRows = (content: unknown) =>
  content && typeof content === 'object' && 'current_page' in content
    ? { data: [], ...content }
    : (content ?? null);

/**
 * Takes the content out of an answer, and throws if it is a refusal. The services wrap the same
 * record in different ways: not at all, in `data`, or in `data` beside `code` 200.
 */
export const openAnswer = (reply: AnyReply) => {
  const isEnvelope = reply.code === 200;
  const body = (isEnvelope ? reply : reply.data) as Wrapper | null | undefined;
  if (!body || typeof body !== 'object') return body ?? null;
  if (isRefusal(body)) throw new Refused({ status: statusOf(Number(body.code)), data: body });
  const { data = [] } = body;
  if (Array.isArray(data) && PAGING.some((field) => field in body)) return { ...body, data };
  return isEnvelope || isWrapped(body) ? withRows(body.data) : body;
};

const opener: ProxyHandler<AuthRequest> = {
  get: (endpoints, name) => {
    const send = endpoints[name as Operation] as (...args: unknown[]) => Promise<AnyReply>;
    return (...args: unknown[]) => send.apply(endpoints, args).then(openAnswer);
  },
};

/**
 * The back end's operations, in the name of the doctor who is signed in now. Each resolves with its
 * content or rejects. Call this for each request and don't keep the result: the session may change.
 */
export const backEnd = () => new Proxy(request(), opener) as unknown as BackEnd;
