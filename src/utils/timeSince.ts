import type { ConfigType } from 'dayjs';
import { localTime } from './dates';
import { serverClock } from './serverClock';

/**
 * "3 minutes ago", of what the server dates. With a format for older times, only until a day has
 * passed. Nothing is written "in a few seconds".
 */
export const timeSince = (value: ConfigType, older?: string) => {
  const time = localTime(value);
  const now = serverClock.now();
  // Of no time at all, the library says "a month ago".
  if (!time.isValid() || (older && time.diff(now, 'day') !== 0)) return time.format(older);
  return time.subtract(30, 'second').from(now);
};
