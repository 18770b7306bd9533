import { now } from './clock.ts';

/** More than any hospital plans ahead */
const YEARS = 2;

/** Whether a date lies where nobody can mean it: in 2062 instead of 2026. It may have any form. */
export const isFarOff = (date: unknown) => {
  const last = now().getFullYear() + YEARS;
  const milliseconds = Number(date);
  if (!Number.isNaN(milliseconds)) return milliseconds >= Date.UTC(last + 1, 0);
  return Number(String(date).match(/\d{4,}/)?.[0]) > last;
};
