import type { Dayjs } from 'dayjs';
import { moment } from './dates';

/** A time on a grid of `step` milliseconds, for example the next half hour. */
export const momentRound = (time: Date | Dayjs, step: number, method: 'floor' | 'ceil' | 'round') =>
  moment(Math[method](time.valueOf() / step) * step);
