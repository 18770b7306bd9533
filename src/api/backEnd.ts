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
] as const;

type Wrapper = { [Field in (typeof WRAPPING)[number]]?: unknown };

const isOnlyWrapper = (body: object) =>
  Object.keys(body).every((field) => (WRAPPING as readonly string[]).includes(field));

/** Some services always send the field: without an error it is empty or a zero. */
const isError = (value: unknown) =>
  value && typeof value === 'object' ? Object.keys(value).length > 0 : Number(value ?? 0) !== 0;

/** The status of a refusal that came with HTTP 200 and says so only in the body */
const refusalIn = (body: Wrapper) => {
  // A record has fields of these names, too: a bed's `code` is "402", its `status` a small number.
  const isAnswer = isOnlyWrapper(body);
  const [code = 0, status = 0] = [body.code, body.status].map((value) =>
    // A zero tells of no error, also as a text.
    Number(value) && (isAnswer || (typeof value === 'number' && !('id' in body)))
      ? Number(value)
      : Number.NaN,
  );
  const isRefused =
    isError(body.error) ||
    isError(body.err) ||
    body.success === false ||
    // No record has these as its status.
    body.status === false ||
    body.status === 'error' ||
    (isAnswer && /^(fail|false)/i.test(String(body.status))) ||
    status >= 400 ||
    code < 200 ||
    code > 299;
  if (!isRefused) return undefined;
  // Whatever broke inside the server, it may have done what was asked before.
  return [code, status].find((number) => number >= 500 && number <= 599) ?? 200;
};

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
  const refusal = refusalIn(body);
  if (refusal) throw new Refused({ status: refusal, data: body });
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
