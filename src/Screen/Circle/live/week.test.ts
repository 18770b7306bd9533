/*
 * Checks the bounds of a week and the writing of lengths.
 */
import dayjs from 'dayjs';
import { lengthText, weekOf } from './week';

// 9 March 2025 is a Sunday, so its week starts on the 3rd. 1 March is a Saturday, so its week
// reaches back to 24 February.
test.each([
  ['a Sunday ends its week', '2025-03-09 18:00', '03 04 05 06 07 08 09'],
  ['a Monday begins it', '2025-03-10 00:00', '10 11 12 13 14 15 16'],
  ['over the end of a month', '2025-03-01 23:59', '24 25 26 27 28 01 02'],
])('%s', (_, day, days) => {
  const week = weekOf(dayjs(day));
  expect(week.map((cell) => cell.format('DD')).join(' ')).toBe(days);
  expect(week[0]?.format('HH:mm:ss')).toBe('00:00:00');
});

test.each([
  [0, '00:00'],
  [45, '00:45'],
  [90, '01:30'],
  [480, '08:00'],
])('%i minutes are written %s', (minutes, text) => {
  expect(lengthText(minutes)).toBe(text);
});
