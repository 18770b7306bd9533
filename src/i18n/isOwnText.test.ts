/*
 * Checks one text of the app's and one person's name.
 */
import { isOwnText } from './isOwnText';

it.each([
  ['Thêm mới bệnh nhân', true],
  ['Nguyễn Thị Hoa', false],
])('tells whether "%s" may stay in a browser', (text, isOwn) => {
  expect(isOwnText(text)).toBe(isOwn);
});
