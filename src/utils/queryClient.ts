import { onlineManager, QueryClient } from '@tanstack/react-query';

/**
 * In milliseconds: how often is asked what others have changed of what stands on the screen. A push, a
 * return to the app and the doctor's own saving ask at once. Nothing is asked while the app is hidden or
 * has no network.
 */
export const REFRESH = 5 * 60_000;

/** For what changes hour by hour on a ward, and after a reading that has failed */
export const REFRESH_SOON = 60_000;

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
    queries: {
      retry: isWorthRetrying,
      networkMode: 'always',
      refetchOnReconnect: true,
      refetchInterval: () => onlineManager.isOnline() && REFRESH,
    },
    mutations: { networkMode: 'always' },
  },
});
