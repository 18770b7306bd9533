/*
 * Checks the letter and the range text together for numbers, numeric strings, words and missing
 * limits.
 */
import { flagOf, rangeText } from './records';

it.each([
  [2.9, 3.5, 5.1, 'L', '3.5 - 5.1'],
  ['6', 3.5, 5.1, 'H', '3.5 - 5.1'],
  [4, 3.5, 5.1, '', '3.5 - 5.1'],
  [5, null, null, '', ''],
  [94, 95, null, 'L', '≥ 95'],
  [99, 95, null, '', '≥ 95'],
  [0.2, null, 0, 'H', '0 - 0'],
  [6, null, '&lt; 5.2', '', '< 5.2'],
  [6, null, '3.5 - 5.1', 'H', '3.5 - 5.1'],
  ['Âm tính', 1, 2, '', '1 - 2'],
  [null, 1, 2, '', '1 - 2'],
] as const)('%s between %s and %s is flagged %j', (test_value, lower, upper, flag, range) => {
  // An upper limit of 0 still counts as a limit: 0.2 is flagged H, with the range "0 - 0".
  const value = { test_value, lower_threshold: lower, upper_threshold: upper };
  expect([flagOf(value), rangeText(value)]).toMatchObject([{ letter: flag }, range]);
});
