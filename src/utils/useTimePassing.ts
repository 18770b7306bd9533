import dayjs from 'dayjs';
import { useSyncExternalStore } from 'react';

const LOOK_AGAIN_AFTER = 10_000;

const followers = new Set<() => void>();
let clock: ReturnType<typeof setInterval>;

/** All share one clock: a list may have many rows that tell a time. */
const follow = (tell: () => void) => {
  if (followers.size === 0)
    clock = setInterval(() => {
      for (const tellNext of followers) tellNext();
    }, LOOK_AGAIN_AFTER);
  followers.add(tell);
  return () => {
    followers.delete(tell);
    if (followers.size === 0) clearInterval(clock);
  };
};

/** Draws the caller again with every new minute or day: he tells how long ago something was. */
export const useTimePassing = (unit: 'minute' | 'day') =>
  useSyncExternalStore(follow, () => dayjs().startOf(unit).valueOf());
