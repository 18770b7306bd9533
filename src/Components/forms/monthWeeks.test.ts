/*
 * Checks the number of weeks and the outermost days shown for a month.
 */
import { monthWeeks } from './monthWeeks';

// Months count from 0. March 2026 has 6 days before it and 31 of its own: 37 days need 6 weeks.
test.each([
  ['that begins on a Monday', new Date(2027, 1, 14), 4, '1/2', '28/2'],
  ['that begins on a Sunday', new Date(2026, 2, 31), 6, '23/2', '5/4'],
  ['at the end of a year', new Date(2026, 11, 24), 5, '30/11', '3/1'],
])('a month %s is shown in whole weeks', (_, day, weeks, first, last) => {
  const shown = monthWeeks(day);
  const text = (date?: Date) => date && `${date.getDate()}/${date.getMonth() + 1}`;
  expect([shown.length, text(shown[0]?.[0]), text(shown.at(-1)?.[6])]).toEqual([
    weeks,
    first,
    last,
  ]);
});
