import { type QueryKey, useQueryClient } from '@tanstack/react-query';
import { mayHaveArrived } from '../../api/lostAnswers';
import { useScreenQuery } from '../../api/useScreenQuery';
import type { Loading } from '../../Components/lists/Loaded';
import { useWorkspace } from '../../session/useWorkspaceId';
import { REFRESH, REFRESH_SOON } from '../../utils/queryClient';
import { wait } from '../../utils/wait';

/**
 * Whether the clinic is connected to a hospital's own system. If so, the back end has to fetch
 * results from there before we read them.
 */
export const useIsLinked = () => useWorkspace().ehc_config;

/**
 * What came of asking the hospital. A refusal is no failure: there is nothing newer, as for a clinic
 * without a hospital's system.
 */
type Outcome = { failure?: unknown; isRefused?: boolean };

/** The data that the back end has, and whether it could get newer data from the hospital */
export type Known<Data> = Outcome & { known: Data };

const outcomeOf = async (run: () => Promise<unknown>): Promise<Outcome> => {
  try {
    await run();
    return {};
  } catch (failure) {
    return mayHaveArrived(failure) ? { failure } : { isRefused: true };
  }
};

/** In milliseconds: if the hospital takes longer, we first show what the back end already has. */
const PATIENCE = 2000;

/** Marks queries whose data the hospital may change at any time, see `useHospitalRefresh`. */
export const OF_HOSPITAL = {};

/** Reloads all hospital data on the screen. */
export const useHospitalRefresh = () => {
  const cache = useQueryClient();
  return () =>
    cache.refetchQueries({ type: 'active', predicate: ({ meta }) => meta === OF_HOSPITAL });
};

/**
 * `isLinked`: the data comes from a hospital's own system, unless that `isRefused`; `readAt`: when it was
 * last loaded
 */
export type HospitalAnswer<Data> = Loading<Data> & {
  isLinked: boolean;
  isRefused: boolean;
  readAt: number;
};

type HospitalRead<Data> = {
  queryKey: QueryKey;
  /**
   * The beginning of the keys of similar queries: their latest data is shown until this one has
   * loaded.
   */
  former?: QueryKey;
  /** Has the back end fetch the data from the hospital. */
  fetchAnew: () => Promise<unknown>;
  read: () => Promise<Data>;
  /** The hospital still owes a result: it is asked again until that has come. */
  isMissing?: (known: Data) => boolean;
  /** Ask the hospital even if the clinic isn't known to be connected to one. */
  isAlwaysLinked?: boolean;
  gcTime?: number;
};

/**
 * Why newer data may exist. It holds until the hospital has answered, but a query forgets its `error` when
 * somebody writes into it: he has to pass this on.
 */
const failureOf = (query?: { error: unknown; data?: Known<unknown> }) =>
  query?.error ?? query?.data?.failure;

/**
 * Reads regularly what colleagues have changed in the back end, without asking the hospital again, and
 * puts it into the query of this key.
 */
const useLaterChanges = <Data>(queryKey: QueryKey, read: () => Promise<Data>, enabled: boolean) =>
  useScreenQuery({
    queryKey: ['later_changes', ...queryKey],
    queryFn: async ({ client }) => {
      const before = client.getQueryData<Known<Data>>(queryKey);
      const anew = await read().then(
        (known) => ({ known }),
        (failure: unknown) => ({ failure }),
      );
      // What the hospital has sent meanwhile is newer.
      client.setQueryData<Known<Data>>(queryKey, (now) =>
        now && now === before
          ? { ...now, failure: failureOf(client.getQueryState(queryKey)), ...anew }
          : undefined,
      );
      return true;
    },
    // That query has just read: the first turn comes after a pause.
    initialData: true,
    staleTime: Infinity,
    enabled,
  });

/**
 * Loads data that comes from a hospital's own system. If the hospital doesn't answer, the data that
 * the back end has is shown, together with an error, since newer data may exist.
 */
export const useHospitalQuery = <Data>({
  former,
  fetchAnew,
  read,
  isMissing = () => false,
  isAlwaysLinked,
  ...options
}: HospitalRead<Data>): HospitalAnswer<Data> => {
  const isLinked = !!useIsLinked() || !!isAlwaysLinked;
  const queries = useQueryClient().getQueryCache();
  const latest = () =>
    former && queries.findAll({ queryKey: former }).findLast(({ state }) => state.data)?.state;
  const query = useScreenQuery({
    ...options,
    refetchInterval: ({ state }) => {
      if (!isLinked) return REFRESH;
      const isOwing = !!failureOf(state) || (!!state.data && isMissing(state.data.known));
      return isOwing && REFRESH_SOON;
    },
    meta: OF_HOSPITAL,
    initialData: () => latest()?.data as Known<Data> | undefined,
    initialDataUpdatedAt: () => latest()?.dataUpdatedAt,
    queryFn: async ({ client }): Promise<Known<Data>> => {
      if (!isLinked) return { known: await read() };
      const hospital = outcomeOf(fetchAnew);
      const isSlow = await Promise.race([
        hospital.then(() => false),
        wait(PATIENCE).then(() => true),
      ]);
      if (isSlow) {
        const known = await read().catch(() => undefined);
        const failure = failureOf(client.getQueryState(options.queryKey));
        if (known !== undefined)
          client.setQueryData<Known<Data>>(options.queryKey, { known, failure });
      }
      return { ...(await hospital), known: await read() };
    },
  });
  const { data, dataUpdatedAt: readAt, isFetching, refetch } = query;
  useLaterChanges(options.queryKey, read, isLinked && !!data);
  return {
    data: data?.known,
    error: failureOf(query),
    isFetching,
    refetch,
    isLinked,
    isRefused: !!data?.isRefused,
    readAt,
  };
};
