import type { HttpReply, Refusal } from './records/reply';

/**
 * The same operations as `backEnd()`, but with the raw answer, for the few callers that need its
 * code.
 */
export const request = () => {
  const endpoints = $rf.getRequest('AuthRequest');
  if (!endpoints) throw new Error('Nobody is signed in');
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
