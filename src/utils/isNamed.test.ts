import { isNamed } from './isNamed';

test.each([
  ['Trần Anh Đức', 'duc', true],
  ['Trần Anh Đức', 'ANH đ', true],
  ['Trần Anh Đức', 'ran', false],
  ['trai_tim_mau_do', 'tim', true],
  ['Trần Anh Đức', '', true],
])('%s is found by "%s": %p', (name, typed, isFound) => {
  expect(isNamed(name, typed)).toBe(isFound);
});
