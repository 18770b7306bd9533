import { useRef } from 'react';

/** Ignores a call while the last one is still under way: a double tap doesn't do a thing twice. */
export const useOneAtATime = <Values extends unknown[]>(
  run: (...values: Values) => Promise<unknown>,
) => {
  const isRunning = useRef(false);
  return async (...values: Values) => {
    if (isRunning.current) return;
    isRunning.current = true;
    try {
      await run(...values);
    } finally {
      isRunning.current = false;
    }
  };
};
