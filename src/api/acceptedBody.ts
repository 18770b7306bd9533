import type { HttpReply } from './records/reply';
import { bodyOf, Refused } from './request';

/** The body of a service that may also refuse under HTTP 200, by an `error` in the body. */
export const acceptedBody = <Body extends object>(reply: HttpReply<Body>): Body => {
  const body = bodyOf(reply);
  if ('error' in body && body.error) throw new Refused(reply);
  return body;
};
