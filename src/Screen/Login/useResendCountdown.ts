import { useEffect, useState } from 'react';

const SECONDS = 30;

/** The seconds until the e-mail can be sent again, counted down from each `start` */
export const useResendCountdown = () => {
  const [left, setLeft] = useState(0);
  useEffect(() => {
    if (left === 0) return;
    const timer = setTimeout(() => setLeft(left - 1), 1000);
    return () => clearTimeout(timer);
  }, [left]);
  return { left, start: () => setLeft(SECONDS), stop: () => setLeft(0) };
};
