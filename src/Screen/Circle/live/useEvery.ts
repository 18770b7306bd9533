import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

/** Does something again and again while the screen is in front. */
export const useEvery = (pause: number, run: () => void, isOn = true) => {
  const latest = useRef(run);
  latest.current = run;
  const isRunning = useIsFocused() && isOn;
  useEffect(() => {
    if (!isRunning) return;
    const timer = setInterval(() => latest.current(), pause);
    return () => clearInterval(timer);
  }, [pause, isRunning]);
};
