import { flagOf, flags, rangeOf } from './records';

it.each([
  [2.9, 3.5, 5.1, 'low', '3.5 - 5.1'],
  ['6', 3.5, 5.1, 'high', '3.5 - 5.1'],
  [4, 3.5, 5.1, 'none', '3.5 - 5.1'],
  [5, null, null, 'none', ''],
  [94, 95, null, 'low', '≥ 95'],
  [99, 95, null, 'none', '≥ 95'],
  [0.2, null, 0, 'high', '0 - 0'],
  ['Âm tính', 1, 2, 'none', '1 - 2'],
  [null, 1, 2, 'none', '1 - 2'],
] as const)('%s between %s and %s is flagged %s', (test_value, lower, upper, flag, range) => {
  const value = { test_value, lower_threshold: lower, upper_threshold: upper };
  expect([flagOf(value), rangeOf(value)]).toEqual([flags[flag], range]);
});
