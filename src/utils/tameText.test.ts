/*
 * Checks that `tameText` takes out or fences what turns the reading direction, cuts piled-up
 * accents and endless lines, and leaves ordinary messages unchanged.
 */
import { tameText } from './tameText';

it.each([
  ['\u200f1 - 0 - 2', '1 - 0 - 2'],
  ['Insulin \u061c10 - 20 - 5\u061c đv', 'Insulin 10 - 20 - 5 đv'],
  ['Kết \u202equả\u202c \u2067120 / 80\u2069', 'Kết quả 120 / 80'],
  [`Kali ${'a\u0301'}${'\u0302'.repeat(5000)} 6,8`, 'Kali a\u0301\u0302\u0302\u0302 6,8'],
  // A Hebrew colon: a mark behind it keeps the numbers in their order.
  ['Insulin\u05c3 10 - 20 - 5', 'Insulin\u200e\u05c3\u200e 10 - 20 - 5'],
  ['10 - 20 - 5 \u05c3', '10 - 20 - 5 \u200e\u05c3\u200e'],
])('%j reads as it is written', (text, shown) => {
  expect(tameText(text)).toBe(shown);
  // A second pass changes nothing: the marks around a Hebrew sign are removed and set anew.
  expect(tameText(shown)).toBe(shown);
});

it.each([
  'Chào chị,\r\n\r\n\r\n- HA: 120/80 mmHg\n\n👨‍⚕️ Nguyễn Thị Hoa\n',
  'Tie\u0302\u0301ng Vie\u0323\u0302t – “đủ” ≥ 5 µg, 1️⃣ 👩🏽‍⚕️ 🇻🇳',
  Array.from({ length: 1000 }, (_, line) => `Dòng ${line}`).join('\n'),
])('leaves alone what colleagues write', (text) => {
  expect(tameText(text)).toBe(text);
});

it('hides nothing behind lines without end', () => {
  // Five empty lines stay, hence six line ends.
  expect(tameText(`Metformin${'\n'.repeat(5000)}hết`)).toBe('Metformin\n\n\n\n\n\nhết');
  expect(tameText(`Metformin${' \u200b\r\n'.repeat(5000)}hết`)).toMatch(
    /^Metformin(\s|\u200b)+hết$/,
  );
  // Splitting gives 50,001 parts: the first 1000 stay lines, the others follow in the last one
  // after blanks.
  expect(tameText('.\n'.repeat(50_000)).split('\n')).toHaveLength(1000);
  expect(tameText('a\nb\u2028c\n\nd', 3)).toBe('a\nb\nc  d');
});
