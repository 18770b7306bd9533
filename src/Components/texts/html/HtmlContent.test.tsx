import { render, screen } from '@testing-library/react-native';
import HtmlContent from './HtmlContent';
import { readableScripts } from './readableScripts';

it.each([
  ['12 × 10<sup>9</sup>/L', '12 × 10⁹/L'],
  ['Ca<SUP class="x">2+</SUP>', 'Ca²⁺'],
  ['CO<sub>2</sub>', 'CO₂'],
  ['ngày thứ 1<sup>er</sup>', 'ngày thứ 1^(er)'],
  ['1 <support> 2', '1 <support> 2'],
])('keeps small signs of %s', (html, readable) => expect(readableScripts(html)).toBe(readable));

it.each([
  ['<p>Bạch cầu <b>12 × 10<sup>9</sup>/L</b></p>', 'Bạch cầu 12 × 10⁹/L'],
  ['K &lt; 3,5', 'K < 3,5'],
  ['Không có thẻ', 'Không có thẻ'],
  ['<p>Chưa đóng <i>thẻ', 'Chưa đóng thẻ'],
  ['<p>Trước</p><script>alert(1)</script><style>p{}</style><iframe src="x"></iframe>', 'Trước'],
])('shows %s', (html, text) => {
  render(<HtmlContent html={html} />);
  expect(screen.root).toHaveTextContent(text);
});
