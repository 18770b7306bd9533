import type { RequestFailure } from './records/reply';

/** Whether a request failed because the doctor's session has ended; `watchExpiry` tells him. */
export const isExpired = (failure: unknown) =>
  (failure as Partial<RequestFailure> | undefined)?.response?.status === 401;
