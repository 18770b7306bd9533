/*
 * Renders `HtmlContent` with HTML as editors, word processors and colleagues write it, and checks
 * what reaches the screen. The first tests compare the drawn text, also for torn or far too deeply
 * nested markup; later ones look at styles, links, column widths and pictures. The last ones use
 * very long pages to show that drawing goes on in parts. Where a test depends on picture sizes or
 * opened pages, `Image.getSize` and `Linking.openURL` are replaced by spies.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Image, Linking, StyleSheet, View } from 'react-native';
import { agree } from '../../../testing/agree';
import HtmlContent from './HtmlContent';

/**
 * A hundred levels must still be drawn; the next test has thousands refused.
 */
const deep = '<div>'.repeat(100);

// Each row holds a name, the HTML and the text that must come out. Powers and charges become
// raised or lowered signs where these exist, as `10<sup>9</sup>` gives `10⁹`; the comma in
// `10<sup>1,5</sup>` has none, so that gives `10^(1,5)`.
it.each([
  ['a power', '<p>Bạch cầu <b>12 × 10<sup>9</sup>/L</b></p>', 'Bạch cầu 12 × 10⁹/L'],
  ['a power by its style', '10<span style="vertical-align: super">9</span>/L', '10⁹/L'],
  ['a charge', 'Ca<SUP class="x">2+</SUP>, CO<sub><i>2</i></sub>', 'Ca²⁺, CO₂'],
  ['a power without a sign', '10<sup>1,5</sup>', '10^(1,5)'],
  ['words beside the line', '1<sup>er</sup>, V<sub>max</sub>', '1ᵉʳ, Vmax'],
  ['character references', 'K &lt; 3,5 &amp; Na', 'K < 3,5 & Na'],
  ['no tags at all', 'Không có thẻ, K < 3,5', 'Không có thẻ, K < 3,5'],
  ['signs before words', '<p>Hb <BT, truyền máu</p><p>K <ngưỡng', 'Hb <BT, truyền máuK <ngưỡng'],
  [
    'words that an old editor has coloured',
    '<p>Tỉnh, <font color="red">dị ứng <b>penicillin</b></font></p>',
    'Tỉnh, dị ứng penicillin',
  ],
  ['words of a form', '<center>Phiếu</center><label>HA:</label> 120/80', 'PhiếuHA: 120/80'],
  ['words of a word processor', '<o:p>Ra <v:shape>viện</v:shape></o:p>', 'Ra viện'],
  [
    'words in an unknown frame',
    '<map>Hở <applause>van</applause></map>',
    'Hở <applause>van</applause>',
  ],
  ['blanks beside a power', '10<sup>9 </sup>L,<wbr> 5 mg', '10⁹ L, 5 mg'],
  ['a table’s heading', '<table><caption>Máu</caption><tr><td>Na</table>', 'MáuNa'],
  ['an open end', '<p>Chưa đóng <i>thẻ', 'Chưa đóng thẻ'],
  ['a torn tag', 'Trước<p cla', 'Trước'],
  ['wrong nesting', '<b>Một<p>hai</b></i></p></table>', 'Mộthai'],
  ['scripts', '<p onclick="x()">Trước</p><script>alert(1)</script><style>p{}</style>', 'Trước'],
  [
    'foreign pages',
    'Trước<iframe src="x">a</iframe><svg onload="x()"><text>b</text></svg>',
    'Trước',
  ],
  [
    'a form',
    '<form action="x"><p>Kết quả</p><input value="1"><button>Gửi</button></form>',
    'Kết quả',
  ],
  ['pages in a row', 'Gan: <html><body>A</body></html><html><body>B</body></html>', 'Gan:AB'],
  ['a whole page', '<html><head><title>A</title></head><body>Thân</body></html>', 'Thân'],
  ['a page with an open head', '<html><head><title>A</title><body>Thân</body></html>', 'Thân'],
  ['a row around a heading', '<table><tr><thead><tr><th>Na</thead><tr><td>140</table>', 'Na140'],
  [
    'lists in a list',
    '<ol type="a"><li>X</li><ol><li>Y</li></ol><i>5</i> <b>mg</b><li>Z</li></ol>',
    'a. X1. Y5 mgb. Z',
  ],
  ['a table in parts', '<table><tr><td>1<td>2</table>', '12'],
  ['a table without rows', '<table><thead><th>Na</thead><tbody><td>140</table>', 'Na140'],
  ['a form around rows', '<table><form><tr><td>Na</tr></form></table>', 'Na'],
  ['what follows an open table', '<table><tr><td>Na</td></tr><p>Kết luận</p>', 'NaKết luận'],
  ['what stands below lines without end', `Na${'<br>&#8206;'.repeat(9000)}140`, 'Na 140'],
  ['deep nesting', `${deep}Đáy`, 'Đáy'],
  ['nothing', ' ', ''],
])('shows %s', (_, html, text) => {
  render(<HtmlContent html={html} />);
  // The text of the whole tree is joined without separators, so words of two blocks run together
  // here, as in `Mộthai`.
  expect(screen.root).toHaveTextContent(text);
});

it.each([
  '<sup><b>',
  '<ul><li>',
  // These end by themselves, but not here.
  '<li><p>',
  // These ends end nothing.
  '<div></b>',
  '<div title="</div>">',
])('leaves thousands of %s within each other to be shown as plain text', (part) => {
  // React logs errors thrown while rendering; this keeps the expected ones out of the test output.
  jest.spyOn(console, 'error').mockImplementation();
  expect(() => render(<HtmlContent html={`${part.repeat(3000)}Natri`} />)).toThrow('within each');
});

// An unclosed `<p>`, `<li>`, `<tr>` or `<td>` ends where the next one begins, so hundreds in a row
// lie beside each other, not within. Counting start tags without end tags would refuse such pages.
// `%#` puts the number of the case into the title instead of its long HTML.
it.each([
  '<p>Natri<br>'.repeat(500),
  '<b>Natri</b> '.repeat(500),
  `<ul>${'<li>Natri'.repeat(500)}</ul>`,
  `<table>${'<tr><td>Natri<td><i>140</i>'.repeat(200)}</table>`,
])('draws a long page in which little has been closed (%#)', (html) => {
  render(<HtmlContent html={html} />);
  expect(screen.root).toHaveTextContent(/Natri/);
  screen.unmount();
});

it.each([
  ['<span style="display:block">Natri 14</span>5 mg', ['Natri 14', '5 mg']],
  ['<div style="display: flex"><b>Natri 14</b><b>5 mg</b></div>', ['Natri 14', '5 mg']],
  ['<p style="white-space: pre-wrap">Natri 14\n5 mg</p>', ['Natri 14\n5 mg']],
  ['<p>Trước<img src="file:///C:/ecg.png" alt="ECG">sau</p>', ['Trước', 'ECG', 'sau']],
])('keeps apart what a browser does in %s', async (html, texts) => {
  const getSize = jest.spyOn(Image, 'getSize');
  // No picture gets a size, so the `ECG` expected below can only come from the `alt` text.
  getSize.mockImplementation((_, _onSize, onError) => void onError?.(new Error('No picture')));
  render(<HtmlContent html={html} />);
  // Each text must be found as a piece of its own; run together they would not match. The
  // normalizer changes nothing, because the default one would turn the line break of the
  // `pre-wrap` case into a blank.
  for (const text of texts)
    expect(await screen.findByText(text, { normalizer: (written) => written })).toBeTruthy();
});

it('lets lines end between words that an editor has joined, but not within a number', () => {
  render(<HtmlContent html="<p>Ng&agrave;y&nbsp;5&nbsp;mg, 7&nbsp;200</p>" />);
  // The default normalizer would turn `\xa0` into a blank and hide the very difference that is
  // checked here.
  const asWritten = { normalizer: (written: string) => written };
  expect(screen.getByText('Ngày 5 mg, 7\xa0200', asWritten)).toBeTruthy();
});

it.each(['<s>', '<del>', '<span style="color: red; text-decoration: line-through">'])(
  'strikes out what %s says',
  (mark) => {
    // The end tag is made from the start tag: `<span style="...">` becomes `</span>`.
    render(
      <HtmlContent html={`<p>Ngừng ${mark}Furosemid${mark.replace(/<(\w+).*/, '</$1>')}</p>`} />,
    );
    const { style } = screen.getByText('Furosemid').props;
    expect(StyleSheet.flatten(style).textDecorationLine).toBe('line-through');
  },
);

it('opens web pages only, and leaves other links to the screen that asks for them', () => {
  agree();
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue();
  const html = `<p><a href="https://a.vn/x">Trang</a></p><p><a href="/contents/a" style="display:block">Mục</a></p>
    <p><a href=" javascript:x()">Bẫy</a></p><p><a href="tel:1">Số</a></p>`;
  const press = (page: string) => {
    for (const name of [page, 'Mục', 'Bẫy', 'Số']) fireEvent.press(screen.getByText(name));
  };
  const view = render(<HtmlContent html={html} />);
  press('Trang');
  // Without `onLink` only the https address is opened; the relative one, `javascript:` and `tel:`
  // do nothing.
  expect(open.mock.calls).toEqual([['https://a.vn/x']]);

  const onLink = jest.fn();
  view.unmount();
  render(<HtmlContent html={html} onLink={onLink} />);
  press('Trang');
  // With `onLink` the page and the relative address go to the caller as written. `javascript:` and
  // `tel:` are still dropped, and the single call of `openURL` is the one from the first round.
  expect(onLink.mock.calls).toEqual([['https://a.vn/x'], ['/contents/a']]);
  expect(open).toHaveBeenCalledTimes(1);
});

it('leaves the number of a source as it is, whatever unit stands before it', () => {
  const html = '<p>5 mL·kg/h<a href="/contents/a/abstract/1">[1]</a></p>';
  render(<HtmlContent html={html} onLink={jest.fn()} />);
  expect(screen.getByText('[1]')).toBeOnTheScreen();
});

/**
 * The query finds the `View` component as well as the host element below it, both with the same
 * role. The filter keeps the component, so each cell counts once, in the order of the page.
 */
const cells = () =>
  screen
    .UNSAFE_getAllByProps({ role: 'cell' })
    .filter(({ type }) => type === View)
    .map(({ props }) => StyleSheet.flatten(props.style));

it('keeps cells below their headings', () => {
  render(
    <HtmlContent
      width={302}
      html={`<table><thead><tr><th>A</th><th>B</th><th>C</th></tr></thead>
        <tr><td rowspan="2">1</td><td colspan="2">2</td></tr><tr><td>3</td><td>4</td></tr></table>`}
    />,
  );
  // A width of 302 leaves 300 for three columns of 100. The headings are not among these cells:
  // the rows are `1`, `2` across two columns, `3` and `4`. The `rowspan` of `1` still holds the
  // first column in the second row, so `3` is moved right by 100.
  expect(cells().map(({ marginLeft, width }) => [marginLeft, width])).toEqual([
    [0, 100],
    [0, 200],
    [100, 100],
    [0, 100],
  ]);
});

it("keeps numbers within their columns whatever the phone's text size is", () => {
  render(<HtmlContent html="<table><tr><td>4.500.000</td></tr></table>" />);
  expect(screen.getByText('4.500.000').props.allowFontScaling).toBe(false);
});

it('breaks lines rather than hide the last column', () => {
  const row = ['25/12/2026', 'Ức chế men chuyển, chẹn beta', 'Verapamil, diltiazem'];
  const html = `<table><tr>${row.map((text) => `<td>${text}</td>`).join('')}</tr></table>`;
  render(<HtmlContent width={342} html={html} />);
  const widths = cells().map(({ width }) => Number(width));
  // As above, 2 of the given width are not shared out: 342 leaves 340 for all columns.
  expect(widths.reduce((sum, width) => sum + width)).toBeLessThanOrEqual(340);
  // The date and the longest word still stand in one piece.
  expect(widths[0]).toBeGreaterThan(114);
  expect(widths[2]).toBeGreaterThan(90);
});

it('shows pictures within their cells, also where no word comes before them', async () => {
  const getSize = jest.spyOn(Image, 'getSize');
  // Each picture claims to be 600 wide, far more than its cell, so it has to be shrunk.
  getSize.mockImplementation((_, onSize) => void onSize?.(600, 400));
  const picture = '<td><img src="https://a.vn/x.png"></td>';
  render(<HtmlContent width={342} html={`<table><tr>${picture}${picture}</tr></table>`} />);
  const widths = async () =>
    (await screen.findAllByTestId('image-success')).map(
      ({ props }) => StyleSheet.flatten(props.style).width,
    );
  // Two columns share 340, which is 170 each, and the picture gets 18 less: 152. After the layout
  // event reports 242, the same sum gives 120 less 18, so 102.
  expect(await widths()).toEqual([152, 152]);

  // It stands in a narrower place than was thought.
  fireEvent(screen.root, 'layout', { nativeEvent: { layout: { width: 242 } } });
  expect(await widths()).toEqual([102, 102]);
});

it('shows all pictures of a colleague’s text, wherever they lie, and links to unencrypted ones', async () => {
  const getSize = jest.spyOn(Image, 'getSize');
  // Only the address `data:,` gets no size. A picture asked for under any other address counts as
  // shown, so exactly 30 below means the wounds alone: neither the http picture nor the SVG one is
  // among them.
  getSize.mockImplementation((address, onSize, onError) =>
    address === 'data:,' ? void onError?.(new Error('No picture')) : void onSize?.(600, 400),
  );
  agree();
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue();
  const wounds = Array.from(
    { length: 30 },
    (_, day) => `<img src="https://cdn.test/wound?${day}">`,
  );
  const html = `<p>Xem <img src="http://cdn.test/x.png"></p><img src="data:image/svg+xml,<svg/>">${wounds.join('')}`;
  render(<HtmlContent isOfColleague html={html} />);
  expect(await screen.findAllByTestId('image-success')).toHaveLength(30);
  // The http picture has no `alt` text, so its link shows the address itself.
  fireEvent.press(screen.getByText('http://cdn.test/x.png'));
  expect(open).toHaveBeenLastCalledWith('http://cdn.test/x.png');
});

it('opens the page behind a picture', async () => {
  agree();
  jest.spyOn(Image, 'getSize').mockImplementation((_, onSize) => void onSize?.(600, 400));
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue();
  // Link and picture lie on different hosts, so the test can tell which address was opened.
  render(<HtmlContent html='<a href="https://a.vn/x"><img src="https://b.vn/a.png"></a>' />);
  fireEvent.press(await screen.findByTestId('image-success'));
  expect(open).toHaveBeenLastCalledWith('https://a.vn/x');
});

it('asks before a site that a colleague’s text takes for another one', () => {
  const alert = agree().mockClear();
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue();
  const html = '<a href="https://a.vn/x">www.<b>a.vn</b></a> <a href="https://a.vn/x">b.vn</a>';
  const questionsFor = (isOfColleague: boolean) => {
    render(<HtmlContent html={html} isOfColleague={isOfColleague} />);
    alert.mockClear();
    for (const words of ['a.vn', 'b.vn']) fireEvent.press(screen.getByText(words));
    screen.unmount();
    return alert.mock.calls.length;
  };
  // `alert` is called once for each question. Only the second link raises one, and only in a
  // colleague's text; all four presses still open the page, since each question is agreed to.
  expect([questionsFor(false), questionsFor(true)]).toEqual([0, 1]);
  expect(open.mock.calls).toEqual(Array(4).fill(['https://a.vn/x']));
});

it('draws a long page bit by bit', async () => {
  const html = Array.from(
    { length: 3000 },
    (_, index) => `<p>Đoạn ${index}. ${'a '.repeat(40)}</p>`,
  );
  // All paragraphs sit inside two wrappers, so the page must be divided within them: seen from
  // outside it is a single element.
  render(<HtmlContent html={`<div><div>${html.join('')}</div></div>`} />);
  expect(screen.getByText(/Đoạn 0\./)).toBeTruthy();
  expect(screen.queryByText(/Đoạn 2999\./)).toBeNull();
  // Paragraph 200 turns up without any press; `findByText` waits for it.
  expect(await screen.findByText(/Đoạn 200\./)).toBeTruthy();
  screen.unmount();
});

/**
 * Fills up to about 90,000 signs; `repeat` drops the fraction. `<li>a` has 5 signs and comes
 * 18,000 times, while the table row with 2000 entries has 10,017 and comes 8 times.
 */
const filled = (part: string, start = '') => start + part.repeat(90_000 / part.length);

it.each([
  filled('<li>a', '<ul>'),
  filled(`<li>a<ul>${'<li>a'.repeat(50)}</ul>`, '<ul>'),
  filled('<td>a', '<table><tr>'),
  filled(`<tr><td><ul>${'<li>a'.repeat(2000)}</ul>`, '<table>'),
  filled('<table><td>a</table>'),
  filled('<b>a</b>', '<p>'),
  filled('<a href="//a.vn">a</a> '),
  filled('a<br>'),
])('draws a moment’s part of an endless page at a time (%#)', (html) => {
  // `isCut` stops the drawing after its first part, so the tree holds just what one step draws.
  render(<HtmlContent isCut html={html} />);
  const drawn = JSON.stringify(screen.toJSON()).match(/"a"/g) ?? [];
  expect(drawn.length).toBeGreaterThan(0);
  // Each case holds more than this, from 3913 links to 18,000 list entries, so drawing everything
  // at once would fail.
  expect(drawn.length).toBeLessThan(3000);
});

it('goes on with its numbers where a list is drawn in parts', async () => {
  // These entries make the first item too long for one step, so `Hai` and `Ba` are drawn later and
  // must not start counting afresh.
  const entries = Array.from({ length: 200 }, (_, index) => `<li>con ${index}`).join('');
  render(<HtmlContent html={`<ol start="3"><li>Một<ul>${entries}</ul><li>Hai<li>Ba</ol>`} />);
  expect(screen.queryByText('con 199')).toBeNull();
  await screen.findByText('Ba');
  const numbers = screen.getAllByText(/^\d+\./).map(({ props }) => props.children);
  // Each number is followed by a blank, so splitting leaves an empty string at the end. The inner
  // list has no numbers and adds nothing.
  expect(numbers.join('').split(/\s+/)).toEqual(['3.', '4.', '5.', '']);
});

it('draws the rest of an endless text of a colleague when it is asked for', async () => {
  // `findByRole` and `waitFor` move fake timers on by themselves, so the steps of drawing pass
  // without real waiting.
  jest.useFakeTimers();
  // Few elements: each look for the button goes through all that is drawn.
  const html = `<p>${'a '.repeat(3000)}</p>`.repeat(100);
  const drawn = () => screen.getAllByText(/^a a/).length;
  render(<HtmlContent isOfColleague html={html} />);
  const more = await screen.findByRole('button', { name: 'Xem thêm' });
  // Counted once the button is there, so that the growth awaited below is what follows the press.
  const before = drawn();
  fireEvent.press(more);
  await waitFor(() => expect(drawn()).toBeGreaterThan(before));
  screen.unmount();
});
