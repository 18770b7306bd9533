/*
 * Checks `isEmail` with addresses and with two very long texts that must be settled quickly.
 */
import { endsSoon } from '../../../testing/endsSoon';
import { isEmail } from './emails';

it('takes the addresses that the back end takes, and gives up on a long text at once', () => {
  const good = ['lan.pham@zeva.test', 'a@b.vn', 'le-thu.ha_1@benh-vien.com.vn'];
  expect(good.filter(isEmail)).toEqual(['a@b.vn', 'le-thu.ha_1@benh-vien.com.vn']);
  // Refused are, among others, last parts of one or four letters, a plus sign, two dots in a row,
  // and outer spaces.
  const bad = ['a@b.info', 'a@b.c', 'a+b@c.vn', 'a..b@c.vn', 'a@b.vn ', ' a@b.vn', 'a@b', '@b.vn'];
  expect(bad.filter(isEmail)).toEqual([]);
  expect(endsSoon(() => isEmail('a'.repeat(500_000)))).toBe(false);
  expect(endsSoon(() => isEmail(`a@${'b.'.repeat(500_000)}`))).toBe(false);
});
