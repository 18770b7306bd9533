/*
 * Checks which signs of a message survive as typed, which turn into emphasis, links or mentions,
 * and what a copy or a brief version keeps. Rendered cases put the result inside a Text and query
 * the screen, while plainText and isOnlyEmoji are called directly. Where a link is pressed, a spy
 * takes the place of Linking.openURL.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Linking, Text } from 'react-native';
import { asEdited } from '../../platform/encryption/editedText';
import { agree } from '../../testing/agree';
import { isOnlyEmoji } from './isOnlyEmoji';
import { brief, markdown } from './markdown';
import { plainText } from './parseText';

const shown = (text: string) => {
  render(<Text testID="message">{markdown(text)}</Text>);
  return screen.getByTestId('message');
};

// The long rows test the limits of parseText: "*a* " 1500 times is 6,000 characters, under its
// 10,000, but makes more than 1,000 tokens, so the text is drawn as it is.
it.each([
  '> 180 mmHg thì gọi em',
  'Liều 2*3*5 ml',
  '2 * 3 * 5',
  'GFR = (140-60)*70*(0,85)/(72*1,2)',
  'Liều = (70)*(1,5)*(3)',
  'Kali 6,8 (*)\n(*) mẫu vỡ hồng cầu',
  '(*: cao) Kali 6,8*',
  'Làm lại số có *, **: Kali 6,8*, Natri 120**',
  '*Sinh hoá:\nKali 6,8*\n*Huyết học:\nTC 90*',
  'Ngày __/__/____ HA: __/__, mạch: __.',
  '+',
  '- 5 ml\n- 10 ml',
  '1. Ceton\n   a) 8 giờ  \n   b) 20 giờ',
  '~~~abc 5 ml',
  '# 3',
  'K < 3,5 và Na > 145',
  '1 \\* 2 &lt; 3',
  '[a]('.repeat(1500),
  '*****\nKali 6,8\n*****',
  `${'*a '.repeat(1500)}${'a* '.repeat(1500)}`,
  '*a* '.repeat(1500),
  '[K](3.5) [HA](cao)',
  'Tiêm 2.5ml.Sau đó nghỉ',
])('keeps every sign of %j', (text) => {
  // The default normalizer trims and collapses blanks, which would hide a lost line break or
  // indent.
  expect(shown(text)).toHaveTextContent(text, {
    normalizer: (content: string) => content,
  } as never);
});

// The last column counts the questions asked before opening: one where the words name another site
// than the address, otherwise none. The mail link must lose its subject and bcc.
it.each([
  ['https://zeva.test/a?b=1', 'https://zeva.test/a?b=1', 0],
  ['Xem www.byt.gov.vn.', 'http://www.byt.gov.vn/', 0],
  ['[trang](www.zeva.vn)', 'http://www.zeva.vn/', 0],
  ['[byt.gov.vn](zeva.vn/a)', 'http://zeva.vn/a', 1],
  ['[Gọi](tel:0901234567)', 'tel:0901234567', 0],
  ['[lan@zeva.vn](mailto:lan@zeva.vn?subject=K&bcc=x@zeva.test)', 'mailto:lan@zeva.vn', 0],
])('opens what %j names, and nothing more', (text, address, questions) => {
  // Cleared for each row, or the count below would include questions from earlier rows.
  const alert = agree().mockClear();
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined as never);
  shown(text);
  fireEvent.press(screen.getByRole('link'));
  expect(open).toHaveBeenLastCalledWith(address);
  expect(alert).toHaveBeenCalledTimes(questions);
});

it('shows emphasis, and links to pages only', () => {
  shown(
    '**Gấp**: xem https://zeva.test và [đây](javascript:alert(1)) [gọi](tel:**21*0901234567%23)',
  );
  expect(screen.getByText('Gấp')).toBeOnTheScreen();
  // Of three addresses only the https one may become a link; the script and the number with "*"
  // and "%23" must not.
  expect(screen.getAllByRole('link')).toHaveLength(1);
});

it('strikes out what its writer has taken back in a link, too', () => {
  shown('[~~5 ml~~ 10 ml](https://a.test/x)');
  expect(screen.getByRole('link')).toHaveTextContent('5 ml 10 ml');
  expect(screen.getByText('5 ml')).toHaveStyle({ textDecorationLine: 'line-through' });
});

// In "~~10 **đv**~~" beginningOf finds two struck pieces, "10 " and "đv"; the copy has to join
// them within one pair of signs.
it.each([
  ['**Gấp**: K > 6,5 _ngay_', 'Gấp: K > 6,5 ngay'],
  ['> 180 mmHg\n2*3*5 ml', '> 180 mmHg\n2*3*5 ml'],
  // Taken back, a dose must not count again where it is pasted.
  ['Insulin ~~10 **đv**~~ 5 đv', 'Insulin ~~10 đv~~ 5 đv'],
  ['~~bỏ\nhết~~', '~~bỏ\nhết~~'],
  ['- 5 ml\n+ ceton', '- 5 ml\n+ ceton'],
  ['Xem https://byt.test/Ph%C3%A1c%20đồ.pdf', 'Xem https://byt.test/Ph%C3%A1c%20đồ.pdf'],
  [`https://${'ho-so.'.repeat(9)}vn/x`, `https://${'ho-so.'.repeat(9)}vn/x`],
])('copies %j without its emphasis only', (text, copied) => {
  expect(plainText(text)).toBe(copied);
});

it.each(['https://zeva.test/a', 'www.zeva.test', 'lan@zeva.test'])(
  'reads %s as before in a changed text that an older app shows with its sign',
  (address) => {
    const linksIn = (text: string) => {
      render(<Text>{markdown(text)}</Text>);
      return screen.getAllByRole('link').map((link) => link.props.children);
    };
    // Each call renders anew and screen follows the latest render, so the links of the first are
    // collected before the second begins.
    expect(linksIn(asEdited(address))).toEqual(linksIn(address));
  },
);

it('in brief, tells which dose was struck out', () => {
  render(<Text testID="quote">{brief('~~5 ml~~ **10 ml** mỗi 8 giờ', 12)}</Text>);
  // The 12 count shown characters, not signs: "5 ml" takes 4, the blank 1, "10 ml" 5, which leaves
  // 2 for " m".
  expect(screen.getByTestId('quote')).toHaveTextContent('5 ml 10 ml m...');
  expect(screen.getByText('5 ml')).toHaveStyle({ textDecorationLine: 'line-through' });
});

it('opens its message when a finger rests on a link', () => {
  const open = jest.spyOn(Linking, 'openURL').mockClear();
  const onLongPress = jest.fn();
  render(<Text>{markdown('https://zeva.test', { onLongPress })}</Text>);
  fireEvent(screen.getByRole('link'), 'longPress');
  expect(onLongPress).toHaveBeenCalledTimes(1);
  expect(open).not.toHaveBeenCalled();
});

it('marks the colleagues whom a text names', () => {
  const mentioned = [
    { id: '1', name: 'Lan' },
    { id: '2', name: 'Lan Anh (ICU)' },
  ];
  // "Lan" also begins the longer name, which must win where it fits. The second mention stands in
  // bold, so nested tokens are searched too.
  render(<Text>{markdown('Nhờ @Lan Anh (ICU) và **@Lan** xem', { mentioned })}</Text>);
  expect(screen.getByText('@Lan Anh (ICU)')).toBeOnTheScreen();
  expect(screen.getByText('@Lan')).toBeOnTheScreen();
});

// "120" guards the choice of pattern: Unicode counts digits as Emoji, but not as
// Extended_Pictographic.
it.each([
  ['👍🏽', true],
  ['❤️ 👨‍⚕️', true],
  ['🇻🇳', true],
  ['120', false],
  ['👍 ok', false],
  ['', false],
])('%j alone is drawn large: %s', (text, isLarge) => {
  expect(isOnlyEmoji(text)).toBe(isLarge);
});
