import { useLayoutEffect, useRef, useState } from 'react';
import { REFRESH_SOON } from '../utils/queryClient';
import { NotReadAnew } from './reload';

/** In milliseconds: two readings in a row may fail before what stands on the screen counts as old. */
const PATIENCE = 2.5 * REFRESH_SOON;

let newsAskedAt = 0;

/** The doctor asks for what is new: if that can't be read, he is told at once. */
export const askForNews = () => {
  newsAskedAt = Date.now();
};

type Read = {
  error: unknown;
  isFetching: boolean;
  /** Missing where several queries are put together: then what was seen here counts. */
  dataUpdatedAt?: number;
};

/**
 * Whether data that couldn't be refreshed has been old for a while. A bad line loses single readings all
 * the time, and a warning about each would come and go. After a change of his own he is warned at once.
 */
export const useIsOld = ({ error, isFetching, dataUpdatedAt }: Read) => {
  const seenAt = useRef(0);
  const hasFailed = !!error;
  const isChangeMissing = error instanceof NotReadAnew;
  const [isOld, setOld] = useState(false);

  useLayoutEffect(() => {
    if (!hasFailed) {
      if (!isFetching) seenAt.current = Date.now();
      return setOld(false);
    }
    const readAt = dataUpdatedAt ?? seenAt.current;
    const isMissed = isChangeMissing || newsAskedAt >= readAt;
    const left = isMissed ? 0 : readAt + PATIENCE - Date.now();
    if (left <= 0) return setOld(true);
    const timer = setTimeout(() => setOld(true), left);
    return () => clearTimeout(timer);
  }, [hasFailed, isFetching, isChangeMissing, dataUpdatedAt]);

  return hasFailed && isOld;
};
