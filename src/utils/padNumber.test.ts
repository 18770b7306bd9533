/*
 * Checks the padding, with 'ab' at width 5 repeated four times before 7.
 */
import { padNumber } from './padNumber';

it.each([
  [1, 2, undefined, '01'],
  [123, 2, undefined, '123'],
  [7, 5, 'ab', 'abababab7'],
])('pads %p to %p with %p', (value, width, fill, expected) => {
  expect(padNumber(value, width, fill)).toBe(expected);
});
