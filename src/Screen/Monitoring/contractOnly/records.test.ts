/*
 * Checks `fivePoints` on both sides of its limit: 11 days give a step of 2, so 0, 2, 4, 6 and the
 * last, 10.
 */
import { fivePoints } from './records';

it.each([
  [4, [0, 1, 2, 3]],
  [6, [0, 1, 2, 3, 5]],
  [10, [0, 2, 4, 6, 9]],
  [11, [0, 2, 4, 6, 10]],
])('draws %d days in five points at most', (count, days) => {
  const points = Array.from({ length: count }, (_, index) => ({ day: String(index), numbers: [] }));
  expect(fivePoints(points).map(({ day }) => Number(day))).toEqual(days);
});
