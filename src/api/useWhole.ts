import { useEffect, useState } from 'react';

/** In milliseconds: the longest wait for the other queries */
const PATIENCE = 2000;

type Asked<Data> = {
  data: Data | undefined;
  error: unknown;
  isFetching: boolean;
  dataUpdatedAt?: number;
  refetch: () => unknown;
};

/**
 * Holds back the data of `query` until the queries in `beside` have finished as well, so that
 * everything appears at once. Otherwise a late part would push down the buttons below it.
 */
export const useWhole = <Data>(
  query: Asked<Data>,
  beside: readonly { isLoading: boolean }[],
): Asked<Data> => {
  const { data, error, isFetching, dataUpdatedAt, refetch } = query;
  const [isShown, setShown] = useState(false);
  const hasData = data !== undefined;
  const isWhole = isShown || beside.every(({ isLoading }) => !isLoading);
  if (hasData && isWhole && !isShown) setShown(true);

  useEffect(() => {
    if (!hasData) return;
    const timer = setTimeout(() => setShown(true), PATIENCE);
    return () => clearTimeout(timer);
  }, [hasData]);

  return hasData && !isWhole
    ? { data: undefined, error: null, isFetching, refetch }
    : { data, error, isFetching, dataUpdatedAt, refetch };
};
