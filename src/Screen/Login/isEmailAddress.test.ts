/*
 * Lists texts with the verdict each must get, several of them differing from a good address in a
 * single detail.
 */
import { isEmailAddress } from './isEmailAddress';

// Digits are refused in the last part of a domain (t3st), while an IP address passes if bracketed
// and complete.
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
