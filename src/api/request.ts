import type { HttpReply, Refusal } from './records/reply';

/**
 * The operations of `backEnd`, with answers as they come: for the few callers to whom a code beside
 * the data means something.
 */
export const request = () => {
  const endpoints = $rf.getRequest('AuthRequest');
  if (!endpoints) throw new Error('Nobody is signed in');
  return endpoints;
};

/** The back end answered, and the answer was no. */
export class Refused extends Error {
  override name = 'Refused';
  readonly response: { status: number; data: Refusal };

  constructor({ status, data }: Pick<HttpReply, 'status' | 'data'>) {
    const refusal = (data ?? {}) as Refusal;
    super(typeof refusal.message === 'string' ? refusal.message : `Refused with ${status}`);
    this.response = { status, data: refusal };
  }
}
