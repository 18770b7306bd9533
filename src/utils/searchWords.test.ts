/*
 * Checks which typed texts become a local phone number, and which only have their blanks and
 * accents put in order.
 */
import { searchWords } from './searchWords';

const HOA = 'Nguyễn Thị Hoa';

test.each([
  [' Nguyễn\u00A0Thị  Hoa\t', HOA],
  [HOA.normalize('NFD'), HOA],
  ['+84 965 330 137', '0965330137'],
  ['0965 330 137 Hoa', '0965 330 137 Hoa'],
  ['2614 0007', '2614 0007'],
  ['84120007123', '84120007123'],
  [' \n', ''],
])('%j is searched for as %j', (typed, words) => {
  expect(searchWords(typed)).toBe(words);
});
