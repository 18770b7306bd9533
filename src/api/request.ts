import type { Answer, HttpReply, Refusal } from './records/reply';

/** The endpoint object of the session in force. Ask for it when you send, not before. */
export const request = () => {
  const endpoints = $rf.getRequest('AuthRequest');
  if (!endpoints) throw new Error('Nobody is signed in');
  return endpoints;
};

/** The back end answered, and the answer was no. */
export class Refused extends Error {
  override name = 'Refused';
  readonly response: { status: number; data: Refusal };

  constructor({ status, data }: HttpReply) {
    const refusal = (data ?? {}) as Refusal;
    super(typeof refusal.message === 'string' ? refusal.message : `Refused with ${status}`);
    this.response = { status, data: refusal };
  }
}

/** The payload of a request that answers with an envelope; throws when the back end refused. */
export const dataOf = <Data>(answer: Answer<Data>): Data => {
  if (answer.code === 200) return answer.data;
  throw new Refused(answer);
};

/** The body of a request that answers without an envelope. */
export const bodyOf = <Body>(reply: HttpReply<Body>): Body => {
  if (reply.status === 200) return reply.data;
  throw new Refused(reply);
};
