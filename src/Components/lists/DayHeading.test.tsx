/*
 * Checks when a row gets a day heading, given the time of the row above.
 */
import { render, screen } from '@testing-library/react-native';
import { DayHeading } from './DayHeading';

// 17:30Z has the same UTC date as 02:00Z, so the second case tells the hospital's day from the UTC
// one. The third shares day and month, but not the year.
it.each([
  ['on the same day', '2026-01-03T01:00:00Z', 0],
  ['on the next day of the hospital', '2026-01-03T17:30:00Z', 1],
  ['a year before', '2025-01-03T02:00:00Z', 1],
])('stands above what was written after something else %s', (_, former, count) => {
  render(<DayHeading time="2026-01-03T02:00:00Z" former={former} />);
  expect(screen.queryAllByRole('heading')).toHaveLength(count);
});
