/*
 * Checks the Monday-based weeks at their edges: Sundays, midnight, and the ends of months and
 * years.
 */
import dayjs from 'dayjs';
import { daysOfWeek, weeksOfMonth } from './week';

test.each([
  ['a Sunday ends its week', '2025-03-09 18:00', '03 04 05 06 07 08 09'],
  ['a Monday begins it', '2025-03-10 00:00', '10 11 12 13 14 15 16'],
  ['over the end of a month', '2025-03-01 23:59', '24 25 26 27 28 01 02'],
])('%s', (_, day, days) => {
  const week = daysOfWeek(dayjs(day));
  expect(week.map((cell) => cell.format('DD')).join(' ')).toBe(days);
  expect(week[0]?.format('HH:mm:ss')).toBe('00:00:00');
});

// `Date` counts months from 0, so the second row is March 2026. It begins on a Sunday, column 7: 6
// days before it and its own 31 make 37, which fill 6 weeks.
test.each([
  ['that begins on a Monday', new Date(2027, 1, 14), 4, '1/2', '28/2'],
  ['that begins on a Sunday', new Date(2026, 2, 31), 6, '23/2', '5/4'],
  ['at the end of a year', new Date(2026, 11, 24), 5, '30/11', '3/1'],
])('a month %s is shown in whole weeks', (_, day, weeks, first, last) => {
  const shown = weeksOfMonth(day);
  const text = (date?: Date) => date && `${date.getDate()}/${date.getMonth() + 1}`;
  expect([shown.length, text(shown[0]?.[0]), text(shown.at(-1)?.[6])]).toEqual([
    weeks,
    first,
    last,
  ]);
});
