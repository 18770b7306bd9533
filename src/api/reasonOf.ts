import { translate } from '../i18n/i18n';
import { limitReached } from './limitReached';
import type { RequestFailure } from './records/reply';

/** Why the server refuses, where that is known in words for people */
export const reasonOf = (failure: unknown) => {
  const limit = limitReached(failure);
  if (limit) return translate(limit);
  const { status = 500, data } = (failure as Partial<RequestFailure> | undefined)?.response ?? {};
  // What breaks inside the server is described for its engineers, and so is the end of a session.
  return status < 500 && status !== 401 && typeof data?.message === 'string' ? data.message : '';
};

export const isForbidden = (failure: unknown) =>
  (failure as Partial<RequestFailure> | null)?.response?.status === 403;

/** Whoever may no longer do or see something hears why: trying again later wouldn't help him. */
export const whyForbidden = (failure: unknown) => (isForbidden(failure) ? reasonOf(failure) : '');
