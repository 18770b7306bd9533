import { endsSoon } from '../testing/endsSoon';
import { isEmailAddress, isInvitableAddress } from './emailAddress';

it.each([
  ['bac.si@zeva.test', true],
  ['Bac.Si@ZEVA.Test', true],
  ['bác.sĩ+khám@zeva.test', true],
  ['"bac si"@zeva.test', true],
  ['bacsi@[127.0.0.1]', true],
  ['bacsi@phong-kham.zeva.test', true],
  ['', false],
  ['bacsi', false],
  ['bacsi@zeva', false],
  ['bacsi@zeva.t', false],
  ['bacsi@zeva.t3st', false],
  ['bacsi@127.0.0.1', false],
  ['bacsi@[127.0.0]', false],
  ['bac si@zeva.test', false],
  ['bac..si@zeva.test', false],
  ['.bacsi@zeva.test', false],
  ['bacsi@zeva@zeva.test', false],
  ['""@zeva.test', false],
  ['bacsi@zeva.test ', false],
])('%s is an address: %s', (text, expected) => {
  expect(isEmailAddress(text)).toBe(expected);
});

it('invites only plain addresses, and gives up on a long text at once', () => {
  const good = ['a@b.vn', 'le-thu.ha_1@benh-vien.com.vn'];
  expect(good.filter(isInvitableAddress)).toEqual(good);
  const bad = ['a@b.info', 'a@b.c', 'a+b@c.vn', 'a..b@c.vn', 'a@b.vn ', ' a@b.vn', 'a@b', '@b.vn'];
  expect(bad.filter(isInvitableAddress)).toEqual([]);
  expect(endsSoon(() => isInvitableAddress('a'.repeat(500_000)))).toBe(false);
  expect(endsSoon(() => isInvitableAddress(`a@${'b.'.repeat(500_000)}`))).toBe(false);
});
