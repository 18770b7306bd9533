import { endsSoon } from '../testing/endsSoon';
import { honestAddress, linkText, targetOf } from './linkText';

it.each(['https://zeva.vn/a', 'tel:0901234567', 'mailto:lan@zeva.vn'])(
  'no text of a link to %s holds up the app',
  (address) => {
    for (const part of ['a', 'a.', '.', '@', '0', '0 ', ' '])
      for (const text of [part.repeat(500_000), `${part.repeat(500_000)}!`])
        endsSoon(() => [linkText(text, address), honestAddress(text), targetOf(text)]);
  },
);

it.each([
  ['https://zeva.vn/kq?ma=1', 'https://zeva.vn/kq?ma=1'],
  [' www.Zeva.vn ', 'www.zeva.vn'],
  ['zeva.vn', undefined],
  ['https://zeva.vn@evil.test', undefined],
  ['https://zeva.vn:99999', undefined],
  ['https://zeva.vn.evil.test', undefined],
  ['zeva.νn', undefined],
  ['Đơn ở zeva.vn', undefined],
  ['Đơn thuốc', undefined],
  ['', undefined],
])('a link to https://zeva.vn/a may read %s as %s', (text, shown) => {
  expect(linkText(text, 'https://zeva.vn/a')).toBe(shown);
});

it.each([
  ['+84 901.234.567', 'tel:0901234567', true],
  ['0901 234 567', 'tel:1900999999', false],
  ['Gọi 0901 234 567', 'tel:0901234567', false],
  ['Lan@zeva.vn', 'mailto:lan@zeva.vn?subject=a', true],
  ['lan@zeva.vn', 'mailto:lan@evil.test', false],
])('a link that reads %s may lead to %s: %s', (text, address, mayRead) => {
  expect(linkText(text, address)).toBe(mayRead ? text : undefined);
});

it.each([
  ['https://bệnh-viện-đức.vn/kq', 'https://bệnh-viện-đức.vn/kq'],
  // Cyrillic "е" and "а", a Latin "ɡ" of linguists, and an "I" for an "l"
  ['https://zеvа.vn/kq', 'https://xn--zv-8kcs.vn/kq'],
  ['https://ɡoogle.com', 'https://xn--oogle-qmc.com'],
  ['https://medIatec.vn/A', 'https://mediatec.vn/A'],
  ['https://zeva.vn@evil.test/x', 'https://evil.test/x'],
  ['www.zeva.vn:1@evil.test/x', 'evil.test/x'],
  ['https:///zeva.vn@evil.test/x', 'https:///evil.test/x'],
  ['https:///\t/zeva.vn:don-thuoc@evil.test/x', 'https:////evil.test/x'],
])('the address %s reads as %s', (address, shown) => {
  expect(honestAddress(address)).toBe(shown);
});

it.each([
  'https://zeva.vn:443@evil.test/x',
  'zeva.vn:don-thuoc@evil.test',
  'https:///zeva.vn@evil.test',
  'https:zeva.vn@evil.test',
])('%s is no text for a link to the site at its end', (text) => {
  expect(linkText(text, 'https://evil.test/x')).toBeUndefined();
});
