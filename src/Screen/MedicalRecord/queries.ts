import { type QueryKey, useQueryClient } from '@tanstack/react-query';
import { useScreenQuery } from '../../api/useScreenQuery';
import type { Loading } from '../../Components/lists/Loaded';
import { useAppSelector } from '../../store/store';
import { wait } from '../../utils/wait';

/** Whether the clinic's hospital has a system that results are fetched from before they are read. */
export const useIsLinked = () => useAppSelector((state) => state.WorkspaceReducer.ehc_config);

/** What the platform knew, and why the hospital's system couldn't be asked for more. */
export type Known<Data> = { known: Data; failure?: unknown };

const failureOf = async (run: () => Promise<unknown>) => {
  try {
    await run();
  } catch (failure) {
    return failure;
  }
};

/** A hospital that takes longer doesn't keep the doctor from what the platform knows already. */
const PATIENCE = 2000;

/** Marks what the hospital may change at any time. */
export const OF_HOSPITAL = {};

/** Reads all of it anew that is on the screen. */
export const useHospitalRefresh = () => {
  const cache = useQueryClient();
  return () =>
    cache.refetchQueries({ type: 'active', predicate: ({ meta }) => meta === OF_HOSPITAL });
};

/** `isLinked`: whether it came by way of a hospital's system */
export type HospitalAnswer<Data> = Loading<Data> & { isLinked: boolean };

type HospitalRead<Data> = {
  queryKey: QueryKey;
  /** What the keys of earlier questions begin with whose answer stands until this one has come */
  former?: QueryKey;
  /** Has the platform fetch from the hospital's system. */
  fetchAnew: () => Promise<unknown>;
  read: () => Promise<Data>;
  /** Also where the clinic isn't known to have such a system */
  isAlwaysLinked?: boolean;
  gcTime?: number;
};

/**
 * Reads what comes from the hospital's system. When that one doesn't answer, what is known counts as
 * not refreshed: there may be more.
 */
export const useHospitalQuery = <Data>({
  former,
  fetchAnew,
  read,
  isAlwaysLinked,
  ...options
}: HospitalRead<Data>): HospitalAnswer<Data> => {
  const isLinked = !!useIsLinked() || !!isAlwaysLinked;
  const cache = useQueryClient();
  const query = useScreenQuery({
    ...options,
    meta: OF_HOSPITAL,
    initialData: () =>
      former &&
      cache.getQueriesData<Known<Data>>({ queryKey: former }).findLast(([, known]) => known)?.[1],
    queryFn: async ({ client }): Promise<Known<Data>> => {
      if (!isLinked) return { known: await read() };
      const hospital = failureOf(fetchAnew);
      const isSlow = await Promise.race([
        hospital.then(() => false),
        wait(PATIENCE).then(() => true),
      ]);
      if (isSlow) {
        const known = await read().catch(() => undefined);
        if (known !== undefined) client.setQueryData<Known<Data>>(options.queryKey, { known });
      }
      return { failure: await hospital, known: await read() };
    },
  });
  const { data, error, isFetching, refetch } = query;
  return { data: data?.known, error: error ?? data?.failure, isFetching, refetch, isLinked };
};
