/** What a request fails with that never reached the server. */
export const NETWORK_ERROR = 'Network Error';

/** What browsers say when a line is up but nothing comes for a minute; Android says the above. */
const GIVEN_UP = ['ECONNABORTED', 'ERR_CANCELED'];

type Failure = { message?: string; code?: string } | null | undefined;

/** Whether no answer came, so that nobody knows if the server has carried the request out */
export const isNetworkFailure = (failure: unknown) => {
  const { message, code = '' } = (failure as Failure) ?? {};
  return message === NETWORK_ERROR || GIVEN_UP.includes(code);
};
