/*
 * Pins down how a trend is derived from two counts and which rooms the conference home shows.
 */
import type { ConferenceCircle } from '../../api/records/conferences';
import { shownCircles, trendOf } from './records';

// A missing earlier count acts as zero, so 2 against nothing rises, while missing counts
// altogether give no trend.
test.each([
  [{ allTime: 3, untilLastMonth: 2 }, 1],
  [{ allTime: 2, untilLastMonth: 3 }, -1],
  [{ allTime: 2, untilLastMonth: 2 }, 0],
  [{ allTime: 2 }, 1],
  [undefined, 0],
])('the trend of %j is %d', (counts, trend) => {
  expect(trendOf(counts)).toBe(trend);
});

test('three rooms are shown, the own ones first and none twice', () => {
  const circles = (...ids: number[]) => ids.map((id) => ({ id }) as ConferenceCircle);
  const ids = (rows: ConferenceCircle[]) => rows.map(({ id }) => id);
  // Room 9 is in both lists but appears once, at its place among the own ones; 12 fills the third
  // place and 15 is left out.
  expect(ids(shownCircles(circles(7, 9), circles(9, 12, 15)))).toEqual([7, 9, 12]);
  expect(ids(shownCircles([], circles(9, 12, 15, 16)))).toEqual([9, 12, 15]);
});
