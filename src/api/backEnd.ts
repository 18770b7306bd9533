import type { AuthRequest } from './AuthRequest';
import type { HttpReply, ReplyEnvelope } from './records/reply';
import { Refused } from './request';

type Envelope = { code: 200; data: unknown };
type Listing = { data: readonly unknown[] | null } | { page: unknown };

type Unwrapped<Body> = 'data' extends keyof Body
  ? Body extends Listing
    ? Body
    : Body['data']
  : Body;

/** What an answer brings, however its service wraps it; a list that came beside its paging, see `rowsOf`. */
type Opened<Reply> = [Extract<Reply, Envelope>] extends [never]
  ? Reply extends HttpReply<infer Body>
    ? Unwrapped<Body>
    : never
  : Extract<Reply, Envelope> extends { page: unknown }
    ? Extract<Reply, Envelope>
    : Extract<Reply, Envelope>['data'];

type Operation = Exclude<keyof AuthRequest, 'get' | 'post' | 'put' | 'delete' | '_errorHandler'>;

type BackEnd = {
  [Name in Operation]: AuthRequest[Name] extends (...args: infer Args) => Promise<infer Reply>
    ? (...args: Args) => Promise<Opened<Reply>>
    : never;
};

type AnyReply = ReplyEnvelope | HttpReply;

type Wrapper = { [Field in 'code' | 'error' | 'err' | 'status' | 'data']?: unknown };

/** Some services refuse under HTTP 200 and say so in the body only. */
const isRefusal = ({ code, error, err, status }: Wrapper) =>
  !!(error || err) ||
  status === 'error' ||
  // Records have a status of their own, which is never that high.
  (typeof status === 'number' && status >= 400) ||
  (typeof code === 'number' && (code < 200 || code > 299));

const PAGING = ['page', 'meta', 'current_page'];
const WRAPPING = ['data', 'code', 'status', 'message', 'error', 'errors', 'err'];

/** A record alone in its wrapping; a list stays beside the paging that it may have. */
const isWrapped = (body: object) =>
  'data' in body &&
  !Array.isArray(body.data) &&
  Object.keys(body).every((field) => WRAPPING.includes(field));

/**
 * Nobody knows beforehand which service wraps its answers, and how: the same record may come bare, in
 * `data`, or there with `code` 200 beside it.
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
 * The operations of the back end for whoever is signed in at this moment: each gives what it was
 * asked for, or fails. Ask for it when you send, not before.
 */
export const backEnd = () => {
  const endpoints = $rf.getRequest('AuthRequest');
  if (!endpoints) throw new Error('Nobody is signed in');
  return new Proxy(endpoints, opener) as unknown as BackEnd;
};
