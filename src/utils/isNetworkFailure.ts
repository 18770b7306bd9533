/** What a request fails with that never reached the server. */
export const NETWORK_ERROR = 'Network Error';

export const isNetworkFailure = (failure: unknown) =>
  (failure as { message?: string } | null | undefined)?.message === NETWORK_ERROR;
