import { useEffect, useState } from 'react';

/** Counts seconds down to 0 from each `start`. */
export const useResendCountdown = (seconds: number) => {
  const [left, setLeft] = useState(0);
  useEffect(() => {
    if (left === 0) return;
    const timer = setTimeout(() => setLeft(left - 1), 1000);
    return () => clearTimeout(timer);
  }, [left]);
  return { left, start: () => setLeft(seconds), stop: () => setLeft(0) };
};
