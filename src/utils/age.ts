import { hospitalNow, hospitalTime } from './hospitalClock';

/** The birthdays that somebody has had, as a doctor reckons in a record or on a slide */
export const ageInYears = (birthday: string) =>
  hospitalNow().diff(hospitalTime(birthday.slice(0, 10)), 'year');

/** What somebody turns this year: people in Vietnam say it all year long, and so do case lists. */
export const ageThisYear = (birthday: string) =>
  hospitalNow().year() - Number(birthday.slice(0, 4));

/** In months: until then prescriptions have to name them. */
const GROWN = 72;

/**
 * Whole years say little of a small child, whose doses go by the month, and of a newborn by the day.
 * Nothing for everybody else.
 */
export const youngAge = (birthday?: string | null) => {
  const born = hospitalTime((birthday ?? '').slice(0, 10));
  const now = hospitalNow();
  const months = now.diff(born, 'month');
  if (!(now >= born) || months >= GROWN) return undefined;
  return months > 0
    ? ({ count: months, unit: 'monthsOld' } as const)
    : ({ count: now.diff(born, 'day'), unit: 'daysOld' } as const);
};
