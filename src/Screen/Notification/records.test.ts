/*
 * Checks that `textOf` turns HTML into plain text with its addresses kept, and leaves a bare `<`
 * in ordinary text alone. A link whose words already hold the address shows it once.
 */
import { textOf } from './records';

test.each([
  ['FT4 < 5 &\nHbA1c > 9', 'FT4 < 5 &\nHbA1c > 9'],
  [
    '<p>Tiêm chủng &amp; tư vấn</p><p><a href="https://a.vn/?x=1&amp;y=2">Xem lịch</a></p>',
    'Tiêm chủng & tư vấn\nXem lịch (https://a.vn/?x=1&y=2)',
  ],
  [
    'Tiêm &amp; tư vấn: <a href="https://a.vn/?x=1&amp;y=2">lịch</a>',
    'Tiêm & tư vấn: lịch (https://a.vn/?x=1&y=2)',
  ],
  ['Xem <a class="b" href="https://a.vn">https://a.vn</a>.', 'Xem https://a.vn.'],
])('%j is read without its markup, but with its links', (body, text) => {
  expect(textOf({ data: { body } })).toBe(text);
});

test('no answer of a patient stops the list of notices, whatever he writes', () => {
  // `cpuUsage` counts microseconds, so the three texts together may take one second of computing.
  // Time spent waiting for other processes does not count.
  const start = process.cpuUsage();
  for (const begun of ['<a href="', '<a href="">', '<a '])
    textOf({ data: { body: begun.repeat(3000) } });
  expect(process.cpuUsage(start).user).toBeLessThan(1_000_000);
});
