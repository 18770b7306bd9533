import { endsSoon } from '../testing/endsSoon';
import { honestText } from './honestText';

it.each(['https://zeva.vn/a', 'tel:0901234567', 'mailto:lan@zeva.vn'])(
  'no text of a link to %s holds up the app',
  (address) => {
    for (const part of ['a', 'a.', '0', '0 '])
      endsSoon(() => honestText(part.repeat(500_000), address));
  },
);

it.each([
  ['lan@zeva.vn', 'lan@zeva.vn'],
  ['Thư cho Lan (lan@zeva.vn), khoa Nội', 'Thư cho Lan (lan@zeva.vn), khoa Nội'],
  ['Thư cho lan@evil.test', 'mailto:lan@zeva.vn'],
])('a link to a mail address that reads %s shows %s', (text, shown) => {
  expect(honestText(text, 'mailto:lan@zeva.vn')).toBe(shown);
});
