import dayjs from 'dayjs';
import { useSyncExternalStore } from 'react';

const LOOK_AGAIN_AFTER = 10_000;

const followers = new Set<() => void>();
let clock: ReturnType<typeof setInterval>;

/** All callers share one timer, since a list may have many rows that show a relative time. */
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

/** Redraws the caller with every new minute or day, for texts like "5 minutes ago". */
export const useTimePassing = (unit: 'minute' | 'day') =>
  useSyncExternalStore(follow, () => dayjs().startOf(unit).valueOf());
