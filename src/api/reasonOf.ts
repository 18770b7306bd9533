import type { RequestFailure } from './records/reply';

/** Why the server refuses, where it says so in words for people */
export const reasonOf = (failure: unknown) => {
  const { message } = (failure as Partial<RequestFailure>).response?.data ?? {};
  return typeof message === 'string' ? message : '';
};
