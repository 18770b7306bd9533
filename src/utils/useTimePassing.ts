import dayjs from 'dayjs';
import { useSyncExternalStore } from 'react';

const LOOK_AGAIN_AFTER = 10_000;

const follow = (tell: () => void) => {
  const timer = setInterval(tell, LOOK_AGAIN_AFTER);
  return () => clearInterval(timer);
};

/** Draws the caller again with every new minute or day: he tells how long ago something was. */
export const useTimePassing = (unit: 'minute' | 'day') =>
  useSyncExternalStore(follow, () => dayjs().startOf(unit).valueOf());
