import { QueryClient } from '@tanstack/react-query';

/** The one cache of server data; a sign-out empties it. */
export const queryClient = new QueryClient({
  defaultOptions: { queries: { retry: false, staleTime: 10_000 } },
});
