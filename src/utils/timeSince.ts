import type { ConfigType } from 'dayjs';
import { localTime } from './dates';
import { hospitalTime } from './hospitalClock';
import { serverClock } from './serverClock';

/**
 * "3 minutes ago", of what the server dates. With a format for older times, only until a day has
 * passed: then it stands at the hospital's time, as all else about a patient does. Nothing is written
 * "in a few seconds".
 */
export const timeSince = (value: ConfigType, older?: string) => {
  const time = localTime(value);
  const now = serverClock.now();
  // Of no time at all, the library says "a month ago".
  if (!time.isValid()) return time.format(older);
  if (older && time.diff(now, 'day') !== 0) return hospitalTime(time.toDate()).format(older);
  return time.subtract(30, 'second').from(now);
};
