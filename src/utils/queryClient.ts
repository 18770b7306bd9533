import { onlineManager, QueryClient } from '@tanstack/react-query';

const RETRIES = 2;

type Failure = { code?: string; response?: object } | null;

/**
 * A refusal stays a refusal, and who has waited a minute for an answer isn't made to wait another
 * one: only what never reached the server is worth a try again.
 */
const isWorthRetrying = (count: number, failure: unknown) => {
  const { code, response } = (failure as Failure) ?? {};
  return count < RETRIES && !response && code !== 'ECONNABORTED' && onlineManager.isOnline();
};

/** The one cache of server data; a sign-out empties it. */
export const queryClient = new QueryClient({
  defaultOptions: {
    // Without a network a request fails at once and the screen says so. A waiting one would look
    // like an empty answer, and a write would go out unseen later.
    queries: { retry: isWorthRetrying, networkMode: 'always', refetchOnReconnect: true },
    mutations: { networkMode: 'always' },
  },
});
