/*
 * Splits the time between two moments into years, months, days, hours and a half hour, leaving out
 * the parts that are zero. `stayLength` in `records.ts` does the same calculation, so a change to
 * one makes them differ.
 */
import type { TextKey } from '../../../i18n/textKey';
import { hospitalTime } from '../../../utils/hospitalClock';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
const DAYS_OF_MONTH = 30.436875;

type Part = [count: number, unit: TextKey];

/** Years to half hours; what is begun of a half hour counts as a whole one. */
export const stayLength = (from: string, to: string): Part[] => {
  const length = hospitalTime(to).diff(hospitalTime(from));
  if (!(length > 0)) return [[0, 'calendar.hour']];
  const months = Math.floor(length / (DAYS_OF_MONTH * DAY));
  const rest = Math.max(length - Math.round(months * DAYS_OF_MONTH) * DAY, 0);
  // 25 minutes show as 30 minutes, and 45 minutes as 1 hour.
  const minutes = Math.floor((rest % HOUR) / MINUTE);
  const parts: Part[] = [
    [Math.floor(months / 12), 'calendar.year'],
    [months % 12, 'calendar.month'],
    [Math.floor(rest / DAY), 'calendar.day'],
    [Math.floor((rest % DAY) / HOUR) + Number(minutes > 30), 'calendar.hour'],
    [minutes > 0 && minutes <= 30 ? 30 : 0, 'calendar.minute'],
  ];
  return parts.filter(([count]) => count > 0);
};
