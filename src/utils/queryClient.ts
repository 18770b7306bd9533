import { QueryClient } from '@tanstack/react-query';

const RETRIES = 3;

/** A refusal stays a refusal; only what never reached the server is worth another try. */
const isWorthRetrying = (count: number, failure: unknown) =>
  count < RETRIES && !(failure as { response?: object } | null)?.response;

/** The one cache of server data; a sign-out empties it. */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: { retry: isWorthRetrying },
    // Without a network a write fails at once and says so, rather than going out unseen later.
    mutations: { networkMode: 'always' },
  },
});
