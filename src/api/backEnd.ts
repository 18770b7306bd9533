import type { AuthRequest } from './AuthRequest';
import type { HttpReply, PageInfo, ReplyEnvelope } from './records/reply';
import { Refused } from './request';

type Envelope = { code: 200; data: unknown };

/** What an answer brings, however its service wraps it. A page of a list keeps its paging. */
type Opened<Reply> = [Extract<Reply, Envelope>] extends [never]
  ? Reply extends HttpReply<infer Body>
    ? Body
    : never
  : Extract<Reply, Envelope> extends { page: PageInfo }
    ? Pick<Extract<Reply, Envelope>, 'data' | 'page'>
    : Extract<Reply, Envelope>['data'];

type Operation = Exclude<keyof AuthRequest, 'get' | 'post' | 'put' | 'delete' | '_errorHandler'>;

type BackEnd = {
  [Name in Operation]: AuthRequest[Name] extends (...args: infer Args) => Promise<infer Reply>
    ? (...args: Args) => Promise<Opened<Reply>>
    : never;
};

type AnyReply = ReplyEnvelope | HttpReply;

type Verdict = { code?: unknown; error?: unknown; status?: unknown };

/** Some services refuse under HTTP 200 and say so in the body only. */
const isRefusal = ({ code, error, status }: Verdict) =>
  !!error || status === 'error' || (typeof code === 'number' && (code < 200 || code > 299));

export const openAnswer = (reply: AnyReply) => {
  const isEnvelope = reply.code === 200;
  const body = (isEnvelope ? reply : reply.data) as Verdict | undefined;
  if (isRefusal(body ?? {})) throw new Refused({ status: 200, data: body });
  return isEnvelope && reply.page ? reply : reply.data;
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
