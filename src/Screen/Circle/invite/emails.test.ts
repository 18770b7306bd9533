import { isEmail } from './emails';

it('takes the addresses that the back end takes, and gives up on a long text at once', () => {
  const good = ['lan.pham@zeva.test', 'a@b.vn', 'le-thu.ha_1@benh-vien.com.vn'];
  expect(good.filter(isEmail)).toEqual(['a@b.vn', 'le-thu.ha_1@benh-vien.com.vn']);
  const bad = ['a@b.info', 'a@b.c', 'a+b@c.vn', 'a..b@c.vn', 'a@b.vn ', ' a@b.vn', 'a@b', '@b.vn'];
  expect(bad.filter(isEmail)).toEqual([]);
  const start = Date.now();
  expect(isEmail('a'.repeat(50_000))).toBe(false);
  expect(isEmail(`a@${'b.'.repeat(5_000)}`)).toBe(false);
  expect(Date.now() - start).toBeLessThan(1000);
});
