/*
 * Checks the two searches by name: one matches only where a word begins, the other anywhere.
 */
import { isFoundIn, isNamed } from './isNamed';

test.each([
  ['Trần Anh Đức', 'duc', true],
  ['Trần Anh Đức', 'ANH đ', true],
  ['Trần Anh Đức', 'ran', false],
  ['TS.BS.Trần Anh Đức', 'trần a', true],
  ['trai_tim_mau_do', 'tim', true],
  ['Trần Anh Đức', '', true],
])('%s is found by "%s": %p', (name, typed, isFound) => {
  // “ran” stands inside “Trần” and so fails; an empty search finds everybody.
  expect(isNamed(name, typed)).toBe(isFound);
});

test('a search also finds what stands in the middle of a word', () => {
  const names = ['Anna', 'JOAN', 'Hoàn', 'Đức'];
  expect(names.filter((name) => isFoundIn(name, 'an'))).toEqual(['Anna', 'JOAN', 'Hoàn']);
});
