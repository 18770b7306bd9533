/*
 * Splits a date into the numbers that the columns of a date wheel show, and puts turned columns
 * together into a date again. The mode decides which columns there are, and each offers its
 * choices without regard to the others, so a day such as 31 April can be chosen; it is corrected
 * only when the date is built. Months count from 0 throughout, as in `Date`.
 */
import type { DateTimeWheelProps } from './dateTimeWheelProps';

type Parts = Record<'day' | 'month' | 'year' | 'hour' | 'minute', number>;
export type Part = keyof Parts;

type Limits = Pick<DateTimeWheelProps, 'minimumDate' | 'maximumDate' | 'minuteInterval'>;

export const partsIn = {
  date: ['day', 'month', 'year'],
  time: ['hour', 'minute'],
  datetime: ['day', 'month', 'year', 'hour', 'minute'],
} satisfies Record<DateTimeWheelProps['mode'], Part[]>;

export const partsOf = (date: Date): Parts => ({
  day: date.getDate(),
  month: date.getMonth(),
  year: date.getFullYear(),
  hour: date.getHours(),
  minute: date.getMinutes(),
});

/**
 * Includes `last` only if a step meets it: 0 to 59 by 15 gives 0, 15, 30, 45.
 */
const range = (first: number, last: number, step = 1) =>
  Array.from({ length: Math.floor((last - first) / step) + 1 }, (_, at) => first + at * step);

/**
 * The choices of one column. A minute that isn't on the grid, such as 08:07, stays in the list
 * while it is chosen.
 */
export const choicesOf = (part: Part, chosen: number, limits: Limits) => {
  const { minimumDate, maximumDate, minuteInterval } = limits;
  const choices = {
    day: () => range(1, 31),
    month: () => range(0, 11),
    year: () => range(minimumDate?.getFullYear() ?? 1900, maximumDate?.getFullYear() ?? 2100),
    hour: () => range(0, 23),
    minute: () => range(0, 59, minuteInterval),
  }[part]();
  return choices.includes(chosen) ? choices : [...choices, chosen].sort((a, b) => a - b);
};

const MINUTE = 60_000;

/** The chosen date, or the nearest one that exists and lies within the limits. */
export const dateOf = (parts: Parts, given: Date, limits: Limits) => {
  const { minimumDate, maximumDate, minuteInterval = 1 } = limits;
  const { year, month, day, hour, minute } = parts;
  // Day 0 of the next month is the last of this one, so 31 in April becomes 30.
  const lastDay = new Date(year, month + 1, 0).getDate();
  const date = new Date(given);
  date.setFullYear(year, month, Math.min(day, lastDay));
  date.setHours(hour, minute);

  const step = minuteInterval * MINUTE;
  // A limit off the grid moves inwards: with steps of 5 minutes, a minimum of 08:07 gives 08:10, a
  // maximum 08:05.
  const toStep = (limit: Date, round: (steps: number) => number) =>
    minuteInterval === 1 ? limit : new Date(round(limit.getTime() / step) * step);
  if (minimumDate && date < minimumDate) return toStep(minimumDate, Math.ceil);
  if (maximumDate && date > maximumDate) return toStep(maximumDate, Math.floor);
  return date;
};
