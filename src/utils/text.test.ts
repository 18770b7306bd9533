/*
 * Pins down how counts, prices, measured values and stored HTML turn into the text that is shown.
 * Most cases are tables of an input and its exact result, so a change in rounding, grouping or tag
 * reading shows up as one failing row. The HTML rows matter most where a "<" may be either a tag
 * or a medical sign.
 */
import { numberWithCommas, shortCount } from './counts';
import { moneyText, priceText, VNDCurrencyFormat } from './money';
import { isNumeric, normalizeFloat } from './numbers';
import { isHtml, JsonString, nomralizeString, plainTextOf, stringToHTML } from './text';

// Rounding follows the binary number: 0.125 is stored exactly and its half goes away from zero to
// 0.13, while 36.555 is stored slightly below the half and gives 36.55. Zero and an unfinished
// "12." both give an empty text.
it.each([
  ['36,55', '36.55'],
  ['36,555', '36.55'],
  ['0,125', '0.13'],
  ['-0,125', '-0.13'],
  [37, '37'],
  ['-0,5', '-0.5'],
  ['9,999', '10.00'],
  ['12.', ''],
  [0, ''],
])('reads the measured value %s as %s', (value, result) => {
  expect(normalizeFloat(value)).toBe(result);
});

it('keeps what is no number when asked to', () => {
  expect(normalizeFloat('abc', true)).toBe('abc');
  expect([isNumeric(-12), isNumeric('1.5'), isNumeric('')]).toEqual([true, false, false]);
});

it.each([
  [12345, '12,345'],
  [-1234, '-1,234'],
  [999, '999'],
  ['1234.5', '1,234.5'],
])('groups the price %s as %s', (value, result) => {
  expect(numberWithCommas(value)).toBe(result);
});

// A unit begins only above its threshold: 1,000 stays as it is and 1,001 becomes 1K. The quotient
// is then rounded to a whole number, so 1,500 / 1,000 = 1.5 gives 2K.
it.each([
  [0, '0'],
  [1_000, '1000'],
  [1_001, '1K'],
  [1_500, '2K'],
  [1_000_000, '1000K'],
  [2_500_000, '3M'],
  [1_000_000_000, '1000M'],
  [1_400_000_001, '1B'],
])('shortens the count %d to %s', (count, text) => {
  expect(shortCount(count)).toBe(text);
});

// With `false` the amount comes back a thousand times larger, 1500 as 1.500.000. Zero comes back
// as a number, which `toBe` tells from the text '0'.
it.each([
  [1_500_000, true, '1.500.000'],
  [999, true, '999'],
  [-150_000, true, '-150.000'],
  [1500, false, '1.500.000'],
  ['0', true, 0],
])('writes %s dong (no suffix: %s) as %s', (amount, noSuffix, result) => {
  expect(VNDCurrencyFormat(amount, noSuffix)).toBe(result);
});

it('writes a price with a tax or a discount in whole dong', () => {
  expect([priceText(108_333.33), moneyText(99_999.999)]).toEqual(['108.333 VNĐ', '100,000đ']);
});

// An unknown reference such as `&constructor;` has to stay as written, although plain objects
// inherit a property of that name.
it.each([
  ['<p>Chào <b>bác sĩ</b>&nbsp;Anh</p>', 'Chào bác sĩ Anh'],
  ['&amp;#65; &amp;lt; &AMP;', 'A &lt; &AMP;'],
  ['&#128512;', '😀'],
  [
    '<p>B&aacute;c sĩ kh&#xF4;ng &eacute;p, 37 &deg;C &constructor;</p>',
    'Bác sĩ không ép, 37 °C &constructor;',
  ],
  ['8,1 × 10<sup class="x">9</sup>/L', '8,1 × 10⁹/L'],
  ['10<SUP>-3</SUP>, CO<sub>2</sub>, Na <135, K >5', '10⁻³, CO₂, Na <135, K >5'],
  ['HbA<sub>1c</sub>, t<sub>max</sub>', 'HbA₁c, tmax'],
  ['<p>Hb <BT, K <LOD và Na >145</p>', 'Hb <BT, K <LOD và Na >145'],
  [null, ''],
])('gives the plain text of %s', (html, text) => {
  expect(stringToHTML(html)).toBe(text);
});

it('reads texts of the server and of chats', () => {
  expect(JsonString('{"a":1}')).toEqual({ a: 1 });
  expect(JsonString('a')).toBeUndefined();
  expect(nomralizeString('thứ hai')).toBe('Thứ hai');
});

// Each end of a cell adds a blank and runs of blanks are folded, so the cells "Kali" and "3,3"
// become "Kali 3,3" when their row ends the line. References are decoded after the tags are gone,
// so `5 &lt; 6` can't open a tag.
test.each([
  ['FT4 <bình thường> và TSH < 0,01', 'FT4 <bình thường> và TSH < 0,01'],
  ['Dòng một\nDòng hai', 'Dòng một\nDòng hai'],
  ['<p>&rlm;1 - 0 - 2&#x202e; viên</p>', '1 - 0 - 2 viên'],
  ['Suy tim&nbsp;\n\nK <3,5 &amp; Na', 'Suy tim\n\nK <3,5 & Na'],
  ['<p>Liều <b>thấp</b></p><p>5 &lt; 6 &amp; 7</p>', 'Liều thấp\n5 < 6 & 7'],
  ['<ul><li>Một</li>\n<li>Hai</li></ul>\n<p>Ba</p>', 'Một\nHai\nBa'],
  [
    '<!--[if gte mso 9]><xml>Normal</xml><![endif]--><style>p {margin: 0}</style><p>Suy tim</p>',
    'Suy tim',
  ],
  ['<table><tr><td>Kali</td><td>3,3</td></tr><tr><td>Natri</td></tr></table>', 'Kali 3,3\nNatri'],
  ['<b>Kali 3,5</b><div>5 mg</div><div><p>x 2</p></div>', 'Kali 3,5\n5 mg\nx 2'],
  [
    '<p>Hạch <u phổi 2 cm</p>Kali 3,5<hr>5 mg<table><tr><td>Natri 14<td>5</table>',
    'Hạch <u phổi 2 cm\nKali 3,5\n5 mg\nNatri 14 5',
  ],
  ['K &lt; 3 &amp; Na > 130<br', 'K < 3 & Na > 130'],
  ['<p>ANA <1:80', 'ANA <1:80'],
  ['10<span style="vertical-align: super"><b>9</b></span>/L', '10⁹/L'],
  ['<p>10<sup>9</p><p>Kali 3,5</p>', '10⁹\nKali 3,5'],
  ['<span style="display:block">Natri 14</span>5<img src="x">6', 'Natri 14\n5 6'],
  ['<div style="display:flex"><b>Natri 14</b><b>5</b></div>', 'Natri 14 5'],
  ['<legend>Natri 14</legend>5<address>6', 'Natri 14\n5\n6'],
  ['<pre>Natri 14\n5 mg</pre>\n<!-->Kali\n3', 'Natri 14\n5 mg\nKali 3'],
  ['<p title="K > 3">3,5&#150;5,1 × 10<sup>9 </sup>L</p>', '3,5–5,1 × 10⁹ L'],
  ['<p>Hạch <u gan >2 cm, <b', 'Hạch <u gan >2 cm, <b'],
  [null, ''],
])('%j reads as plain text', (stored, text) => expect(plainTextOf(stored)).toBe(text));

// The second text holds "<", ">", "&" and ";" and still comes out of `stringToHTML` unchanged,
// which is what makes it no HTML.
test('a text in HTML is told from one with signs', () => {
  expect(isHtml('một<br/>hai')).toBe(true);
  expect(isHtml('a < b, c > d & e;')).toBe(false);
});
