/*
 * Pins what a link may read when somebody else wrote both its words and its address. The first
 * cases bound the time for huge input; the tables after them hold texts that must give way to the
 * address and texts that must stay.
 */
import { endsSoon } from '../testing/endsSoon';
import { honestText } from './honestText';

it.each(['https://zeva.vn/a', 'tel:0901234567', 'mailto:lan@zeva.vn'])(
  'no text of a link to %s holds up the app',
  (address) => {
    // Half a million repeats show up any pattern that starts again at each sign: that would take
    // some 10¹¹ steps.
    for (const part of ['a', 'a.', '.', '@', '0', '0 ', ' '])
      endsSoon(() => honestText(part.repeat(500_000), address));
  },
);

it('isn’t held up by a long address whose site the text names again and again', () => {
  // Going through the address anew for each of the 20,000 mentions would mean four billion
  // letters.
  const address = `https://zeva.vn/${'é'.repeat(200_000)}`;
  endsSoon(() => honestText('zeva.vn/ '.repeat(20_000), address));
});

it.each([
  ['lan@zeva.vn', 'lan@zeva.vn'],
  ['Thư cho Lan (lan@zeva.vn), khoa Nội', 'Thư cho Lan (lan@zeva.vn), khoa Nội'],
  ['Thư cho lan@evil.test', 'mailto:lan@zeva.vn'],
])('a link to a mail address that reads %s shows %s', (text, shown) => {
  expect(honestText(text, 'mailto:lan@zeva.vn')).toBe(shown);
});

it.each([
  'bv.io',
  'Đơn ở BV.io/x',
  'zeva.vո',
  ...['·', '•', '․', '‧', '∙', '⋅', '・', '･', '。', '．', '｡', '﹒'].map((dot) => `zeva${dot}vn`),
  ...['…', 'Đơn thuốc...', '.', '@', '👉', '.-'].map((start) => `${start}bv.vn/don-thuoc`),
  ...['‚', '„', '˳', 'ꓸ', '٠', '܂', ' .', '\u00a0.'].map((dot) => `zeva${dot}vn`),
  ...['\f', '\r', '\u0001', '\ufffc'].flatMap((sign) => [`zeva${sign}.vn/x`, `zeva.v${sign}n`]),
  ...['zeva.vṇ', 'zeva.ṿn', 'zeva.vñ'],
])('a link that reads %s doesn’t hide where else it leads', (text) => {
  // The whole address is expected, not a mended text: one foreign letter, odd dot or unseen sign
  // is enough.
  expect(honestText(text, 'https://evil.test')).toBe('https://evil.test');
});

it.each([
  'zeva·vn',
  'v.v.',
  'BS.Nam',
  'ThS.BS. Hà',
  '3.5mg',
  'file.pdf',
  'NT.proBNP',
  '•Nội•Ngoại · Nhi',
  'VO₂ 35 ml·kg⁻¹, 4 mmol·kg',
  'Sốt.co giật',
  'Sốt .Ho, đau ngực',
  'Tài liệu .docx',
  'Bệnh viện Bạch Mai, Hà Nội,VN',
  'Khoa Nội – Zeva, «online»',
  'Tư vấn | online ✓ miễn phí',
  'Học trực tuyến 📚 online',
])('a link that reads %s stays as it is', (text) => {
  // “zeva·vn” is also in the table above: there the link leads elsewhere, here to the very site.
  expect(honestText(text, 'https://zeva.vn/x')).toBe(text);
});
