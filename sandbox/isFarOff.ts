import { now } from './clock.ts';

/** More than any hospital plans ahead */
const YEARS = 2;

/** Nobody who lives was born before. Some services write the year 1 for no date at all, and so read it. */
const FIRST_YEAR = 1900;

/** Whether a date lies where nobody can mean it: in 2062 instead of 2026. It may have any form. */
export const isFarOff = (date: unknown) => {
  const last = now().getFullYear() + YEARS;
  const milliseconds = Number(date);
  if (!Number.isNaN(milliseconds))
    return milliseconds >= Date.UTC(last + 1, 0) || milliseconds < Date.UTC(FIRST_YEAR, 0);
  const year = Number(String(date).match(/\d{4,}/)?.[0]);
  return year > last || year < FIRST_YEAR;
};
