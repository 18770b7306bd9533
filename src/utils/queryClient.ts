import { onlineManager, type Query, QueryClient } from '@tanstack/react-query';
import { wait } from './wait';

const RETRIES = 2;

type Invalidate = QueryClient['invalidateQueries'];

type Failure = { code?: string; response?: object } | null;

/**
 * Retries only requests that never reached the server. A refusal would be repeated, and after a
 * timeout the doctor has already waited a minute.
 */
const isWorthRetrying = (count: number, failure: unknown) => {
  const { code, response } = (failure as Failure) ?? {};
  return count < RETRIES && !response && code !== 'ECONNABORTED' && onlineManager.isOnline();
};

/** In milliseconds: the longest that a change waits until it can be seen. */
const PATIENCE = 3000;

const NOT_READ = { status: 'error', error: new Error('Not read anew yet') } as const;

/**
 * A change names the queries that may show it, and a form waits for them before it closes: the state
 * before the change, shown again, would look as if nothing had been saved. The library reads anew
 * only what is in front. Here, what the screens below show is read as well, and what no screen shows
 * is forgotten once that has come: on a dead line, it is all that the doctor has. What takes too long
 * counts as not refreshed until it comes.
 */
export class DataClient extends QueryClient {
  override async invalidateQueries(...[filters, options]: Parameters<Invalidate>) {
    const queries = this.getQueryCache();
    const shown: Query[] = [];
    const hidden: Query[] = [];
    for (const query of queries.findAll(filters)) {
      if (query.getObserversCount() === 0) {
        query.setState(NOT_READ);
        hidden.push(query);
      } else if (query.state.data === undefined) {
        // The first answer may be older than the change.
        void query.cancel({ silent: true });
      } else shown.push(query);
    }
    const reading = [
      super.invalidateQueries(filters, options),
      ...shown
        .filter((query) => !query.isActive())
        .map((query) => query.fetch(undefined, { cancelRefetch: true }).catch(() => {})),
    ];
    await Promise.race([Promise.all(reading), wait(PATIENCE)]);
    const late = shown.filter(({ state }) => state.isInvalidated);
    for (const query of late) query.setState(NOT_READ);
    if (late.length > 0 || !onlineManager.isOnline()) return;
    for (const query of hidden)
      if (query.getObserversCount() === 0 && query.state.fetchStatus === 'idle')
        queries.remove(query);
  }
}

/** The one cache of server data; a sign-out empties it. */
export const queryClient = new DataClient({
  defaultOptions: {
    // By default, requests without a network are paused. A paused query would look like an empty
    // answer, and a paused change would be sent later without anybody noticing. So they fail at
    // once, and the screen says so.
    queries: { retry: isWorthRetrying, networkMode: 'always', refetchOnReconnect: true },
    mutations: { networkMode: 'always' },
  },
});
