import { useIsFetching } from '@tanstack/react-query';
import { useEffect, useState } from 'react';

/**
 * In milliseconds without any request under way. An answer that triggers the next request does so
 * sooner.
 */
const QUIET = 100;
/** In milliseconds: the longest wait */
const PATIENCE = 2000;

/**
 * Whether all parts of a screen that load their own data have finished for the first time. Until
 * then, each answer may push down what stands below it, so don't offer buttons there.
 */
export const useSettled = (patience = PATIENCE) => {
  const [isSettled, setSettled] = useState(false);
  const isAsking =
    useIsFetching({ type: 'active', predicate: ({ state }) => state.data === undefined }) > 0;

  useEffect(() => {
    if (isAsking) return;
    const timer = setTimeout(() => setSettled(true), QUIET);
    return () => clearTimeout(timer);
  }, [isAsking]);

  useEffect(() => {
    const timer = setTimeout(() => setSettled(true), patience);
    return () => clearTimeout(timer);
  }, [patience]);

  return isSettled;
};
