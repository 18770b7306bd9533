import type { HttpReply, Refusal } from './records/reply';

/**
 * The same operations as `backEnd()`, but with the raw answer, for the few callers that need its
 * code.
 */
export const request = () => {
  const endpoints = $rf.getRequest('AuthRequest');
  // The session may end between two steps of an action: then it fails as if the server had said so.
  if (!endpoints) throw new Refused({ status: 401, data: {} });
  return endpoints;
};

/** The back end has refused in an answer with HTTP 200. */
export class Refused extends Error {
  override name = 'Refused';
  readonly response: { status: number; data: Refusal };

  constructor({ status, data }: Pick<HttpReply, 'status' | 'data'>) {
    const refusal = (data ?? {}) as Refusal;
    super(typeof refusal.message === 'string' ? refusal.message : `Refused with ${status}`);
    this.response = { status, data: refusal };
  }
}
