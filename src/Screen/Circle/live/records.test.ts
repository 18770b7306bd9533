/*
 * Checks that minutes become padded hours and minutes, even below an hour.
 */
import { lengthText } from './records';

test.each([
  [0, '00:00'],
  [45, '00:45'],
  [90, '01:30'],
  [480, '08:00'],
])('%i minutes are written %s', (minutes, text) => {
  expect(lengthText(minutes)).toBe(text);
});
