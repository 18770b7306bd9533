import { useEffect, useState } from 'react';

/** In milliseconds: nobody waits longer for what is only beside it. */
const PATIENCE = 2000;

type Asked<Data> = {
  data: Data | undefined;
  error: unknown;
  isFetching: boolean;
  refetch: () => unknown;
};

/**
 * What a screen asks for, under way until all has settled that is drawn above or among it: what came
 * in later would push away the buttons below it.
 */
export const useWhole = <Data>(
  query: Asked<Data>,
  beside: readonly { isLoading: boolean }[],
): Asked<Data> => {
  const { data, error, isFetching, refetch } = query;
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
    : { data, error, isFetching, refetch };
};
