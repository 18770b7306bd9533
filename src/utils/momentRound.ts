import type { Dayjs } from 'dayjs';
import { localTime } from './dates';

/** A time on a grid of `step` milliseconds, for example the next half hour. */
export const momentRound = (time: Date | Dayjs, step: number, method: 'floor' | 'ceil' | 'round') =>
  localTime(Math[method](time.valueOf() / step) * step);
