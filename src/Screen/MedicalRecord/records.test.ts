import { dayText, wordsOf, writtenTime } from './records';

it('reads times as the hospital wrote them, and nothing out of nothing', () => {
  const format = 'HH:mm DD/MM/YYYY';
  expect(writtenTime('2024-03-05T21:15:00Z', format)).toBe('21:15 05/03/2024');
  expect(writtenTime('2024-03-05 21:15:00', format)).toBe('21:15 05/03/2024');
  for (const absent of [undefined, null, '', 'soon']) expect(dayText(absent)).toBe('');
});

it('shows the hospital’s markup as words', () => {
  expect(wordsOf('10<sup>9</sup>/L')).toBe('10⁹/L');
  expect(wordsOf('<p>E. coli</p><p>Kháng: 2<br>Nhạy: 5</p>')).toBe('E. coli\nKháng: 2\nNhạy: 5');
});
