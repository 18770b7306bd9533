import { useIsFetching } from '@tanstack/react-query';
import { useEffect, useState } from 'react';

/** In milliseconds: an answer that leads to the next question does so sooner. */
const QUIET = 100;
/** In milliseconds: nobody waits longer for what only stands among the rest. */
const PATIENCE = 2000;

/**
 * Whether a screen whose parts ask for themselves has come to rest for the first time. Until then
 * each answer pushes away what stands below it.
 */
export const useSettled = () => {
  const [isSettled, setSettled] = useState(false);
  const isAsking =
    useIsFetching({ type: 'active', predicate: ({ state }) => state.data === undefined }) > 0;

  useEffect(() => {
    if (isAsking) return;
    const timer = setTimeout(() => setSettled(true), QUIET);
    return () => clearTimeout(timer);
  }, [isAsking]);

  useEffect(() => {
    const timer = setTimeout(() => setSettled(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);

  return isSettled;
};
