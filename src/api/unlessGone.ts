import type { RequestFailure } from './records/reply';

/**
 * For `catch`: what has been deleted reads as null, and deleting it once more is no failure. Perhaps
 * the first time only the answer was lost.
 */
export const unlessGone = (failure: RequestFailure) => {
  if (failure.response?.status !== 404) throw failure;
  return null;
};
