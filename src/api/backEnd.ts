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

type Wrapper = { [Field in 'code' | 'error' | 'err' | 'status' | 'data']?: unknown };

/** Some services answer a refusal with HTTP 200 and say so only in the body. */
const isRefusal = ({ code, error, err, status }: Wrapper) =>
  !!(error || err) ||
  status === 'error' ||
  // A record may have its own `status` field, whose values are small numbers.
  (typeof status === 'number' && status >= 400) ||
  (typeof code === 'number' && (code < 200 || code > 299));

const PAGING = ['page', 'meta', 'current_page'];
const WRAPPING = ['data', 'code', 'status', 'message', 'error', 'errors', 'err'];

/** Whether the body is only a wrapper around one record. A list stays together with its paging. */
const isWrapped = (body: object) =>
  'data' in body &&
  !Array.isArray(body.data) &&
  Object.keys(body).every((field) => WRAPPING.includes(field));

/**
 * Takes the content out of an answer, and throws if it is a refusal. The services wrap the same
 * record in different ways: not at all, in `data`, or in `data` beside `code` 200.
 */
export const openAnswer = (reply: AnyReply) => {
  const isEnvelope = reply.code === 200;
  const body = (isEnvelope ? reply : reply.data) as Wrapper | null | undefined;
  if (!body || typeof body !== 'object') return body ?? null;
  if (isRefusal(body)) throw new Refused({ status: 200, data: body });
  const { data = [] } = body;
  if (Array.isArray(data) && PAGING.some((field) => field in body)) return { ...body, data };
  return isEnvelope || isWrapped(body) ? (body.data ?? null) : body;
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
