import { hospitalNow, hospitalTime } from './hospitalClock';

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
