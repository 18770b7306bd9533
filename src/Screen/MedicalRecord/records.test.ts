import { dayText, flagOf, rangeText, wordsOf, writtenTime } from './records';

it('reads times as the hospital wrote them, and nothing out of nothing', () => {
  const format = 'HH:mm DD/MM/YYYY';
  expect(writtenTime('2024-03-05T21:15:00Z', format)).toBe('21:15 05/03/2024');
  expect(writtenTime('2024-03-05 21:15:00', format)).toBe('21:15 05/03/2024');
  for (const absent of [undefined, null, '', 'soon']) expect(dayText(absent)).toBe('');
});

it('shows values with flag, range and unit', () => {
  const row = { id: 1, name: '', value: '11,2', lower: '4,0', upper: '10,0', note: '' };
  const value = { ...row, unit: '10<sup>9</sup>/L' };
  expect([flagOf(value).letter, rangeText(value), wordsOf(value.unit)]).toEqual([
    'H',
    '4,0 - 10,0',
    '10⁹/L',
  ]);
  expect(flagOf({ ...value, value: '<5' }).letter).toBe('');
  expect(wordsOf('<p>E. coli</p><p>Kháng: 2<br>Nhạy: 5</p>')).toBe('E. coli\nKháng: 2\nNhạy: 5');
  expect(flagOf({ ...value, value: '5<br>6' }).letter).toBe('');
  expect(rangeText({ ...value, lower: 0, upper: '' })).toBe('≥ 0');
  expect(rangeText({ ...value, lower: '3-10', upper: '' })).toBe('3-10');
});
