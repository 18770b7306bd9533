/*
 * Checks how message HTML becomes lines of styled spans, what a tapped link opens, and what
 * reaches the clipboard. Spans are first written out as short strings, so that a case can state
 * its whole expected result in one line.
 */
import { Linking } from 'react-native';
import { agree } from '../../../testing/agree';
import { endsSoon } from '../../../testing/endsSoon';
import { onLinking } from './onLinking';
import { hasTags, parseHtml, type Span, withoutTags } from './parseHtml';

/**
 * Marks come before the text and the link after it. The text's own spaces stay, so the span "1. "
 * followed by another reads "1.  | Một", with two spaces before the bar.
 */
const show = ({ text, isBold, isItalic, isStruck, link }: Span) =>
  [isBold && 'b', isItalic && 'i', isStruck && 's', text, link && `→ ${link}`]
    .filter(Boolean)
    .join(' ');

const linesOf = (html: string) => parseHtml(html).map((spans) => spans.map(show).join(' | '));

// In the nested list the outer counter rests at 2 while the inner bullets are written, so "Hai"
// gets "2. ". The last case makes 2,000 spans, over the limit of 1,000, and so comes back as one
// span without its italics.
test.each([
  ['<p>Một</p><p>Hai<br/>Ba</p>', ['Một', 'Hai', 'Ba']],
  ['<b>Đậm <i>cả hai</i></b> &amp; thường', ['b Đậm  | b i cả hai |  & thường']],
  ['<ul><li>Một</li><li>Hai</li></ul>', ['•  | Một', '•  | Hai']],
  ['<ol><li>Một<ul><li>a</li></ul></li><li>Hai</li></ol>', ['1.  | Một', '•  | a', '2.  | Hai']],
  [
    '<p>Xem www.zeva.test/a?b=1&amp;c</p>',
    ['Xem  | www.zeva.test/a?b=1&c → www.zeva.test/a?b=1&c'],
  ],
  [
    '<a href="https://a.test"><s>5</s> mg</a>. 10',
    ['s 5 → https://a.test |  mg → https://a.test | . 10'],
  ],
  ['<a href="https://a.test">A</a> https://b.test', ['A → https://a.test |  https://b.test']],
  ['Kali < 3,5 và > 5 <b>gấp</b>', ['Kali < 3,5 và > 5  | b gấp']],
  ['<p>Hb <BT và K > 5, TSH <bình thường></p>', ['Hb <BT và K > 5, TSH <bình thường>']],
  ['a<script>alert(1)</script><style>p{}</style><!-- x -->b', ['ab']],
  ['<img src=x onerror=alert(1)>a<iframe src="//x">b', ['a']],
  ['&lt;b&gt;', ['<b>']],
  ['<p>Bạch cầu 12 × 10<sup>9</sup>/L</p>', ['Bạch cầu 12 × 10 | ⁹ | /L']],
  ['<p><s>50 mg</s> 25 mg</p>', ['s 50 mg |  25 mg']],
  ['<p>B&aacute;c sĩ: 38&deg;C, SpO2 &le; 90\\%&#x21;</p>', ['Bác sĩ: 38°C, SpO2 ≤ 90\\%!']],
  ['<dl><dt>Hạch <u phổi, K > 5</dt><dd>3,5</dd></dl>', ['Hạch <u phổi, K > 5', '3,5']],
  ['<table><tr><td>Mạch</td><td>80</td></tr></table>', ['Mạch', '80']],
  ['<i>a</i>'.repeat(2000), ['a'.repeat(2000)]],
])('%s', (html, lines) => expect(linesOf(html)).toEqual(lines));

test.each([
  ['www.zeva.test/a</p>', 'http://www.zeva.test/a'],
  ['tel:0903112233', 'tel:0903112233'],
  ['javascript:alert(1)', undefined],
  ['https://zeva.vn@zeva.test', undefined],
])('a tap on the link %s opens %s', (link, address) => {
  agree();
  // The spy is the same one in each case, so its earlier calls are reset. A refused link expects
  // an empty list of calls, which is why undefined is filtered out below.
  const open = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(undefined);
  onLinking(link, link);
  expect(open.mock.calls.flat()).toEqual([address].filter(Boolean));
});

// Signs of comparison must survive, since losing "< 3,5" would change a finding. References such
// as &amp; stay as written, and struck text keeps its marks, so that an old dose isn't pasted as a
// valid one.
test('a comparison has no tags and is copied whole', () => {
  expect(hasTags('HbA1c <7 % và > 6 %, Hb <BT, K > 5')).toBe(false);
  expect(withoutTags('<p>K < 3,5 &amp; > 5</p>')).toBe('K < 3,5 &amp; > 5');
  expect(withoutTags('<p>Liều 5</p>\n<p>10<sup>3</sup> IU<br>x 2</p>')).toBe('Liều 5\n10³ IU\nx 2');
  expect(withoutTags('<p>Liều <s>10</s> 5 mg</p>')).toBe('Liều ~~10~~ 5 mg');
  expect(withoutTags('Liều 5<div>10 mg</div>')).toBe('Liều 5\n10 mg');
});

// Openings that never close, 200,000 in a row: a reader that searched to the end from each of them
// would need time growing with the square of the length.
test('no text holds up the screen', () => {
  for (const part of ['<a', '<b>', '<sup>', '<!--', '<script>', '</', '&#1', 'www.'])
    endsSoon(() => parseHtml(part.repeat(200_000)));
});
