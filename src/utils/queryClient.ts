import { onlineManager, QueryClient } from '@tanstack/react-query';

const RETRIES = 2;

type Failure = { code?: string; response?: object } | null;

/**
 * Retries only requests that never reached the server. A refusal would be repeated, and after a
 * timeout the doctor has already waited a minute.
 */
const isWorthRetrying = (count: number, failure: unknown) => {
  const { code, response } = (failure as Failure) ?? {};
  return count < RETRIES && !response && code !== 'ECONNABORTED' && onlineManager.isOnline();
};

/** The one cache of server data; a sign-out empties it. */
export const queryClient = new QueryClient({
  defaultOptions: {
    // By default, requests without a network are paused. A paused query would look like an empty
    // answer, and a paused change would be sent later without anybody noticing. So they fail at
    // once, and the screen says so.
    queries: { retry: isWorthRetrying, networkMode: 'always', refetchOnReconnect: true },
    mutations: { networkMode: 'always' },
  },
});
