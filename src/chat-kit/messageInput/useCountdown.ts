/*
 * Counts down to a moment by reading the clock anew at each tick, so late or skipped ticks don't
 * add up to an error.
 */
import { useEffect, useState } from 'react';

const ONE_SECOND_IN_MS = 1000;

/**
 * Cuts off towards zero: 2900 ms give 2. Past moments give negative numbers, which useCountdown
 * raises to 0.
 */
export const secondsUntil = (time: number) => Math.trunc((time - Date.now()) / ONE_SECOND_IN_MS);

/** The whole seconds that are left, also after the app was away. */
export const useCountdown = (endsAt: number) => {
  const [seconds, setSeconds] = useState(() => Math.max(secondsUntil(endsAt), 0));
  useEffect(() => {
    const count = () => {
      const left = Math.max(secondsUntil(endsAt), 0);
      setSeconds(left);
      if (left === 0) clearInterval(timer);
    };
    // Must stand before the first count(), which reads `timer` when nothing is left.
    const timer = setInterval(count, ONE_SECOND_IN_MS);
    count();
    return () => clearInterval(timer);
  }, [endsAt]);
  return seconds;
};
