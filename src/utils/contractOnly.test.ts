import dayjs from 'dayjs';
import { isImageType, momentRound, removemarkdown, urlify } from './contractOnly';

it.each([
  ['10:30:00.000', '10:30'],
  ['10:07:00.000', '10:30'],
  ['10:30:00.001', '11:00'],
  ['23:45:00.000', '00:00'],
])('the half hour from %s on', (time, expected) => {
  const rounded = momentRound(dayjs(`2026-12-24T${time}`), 30 * 60_000, 'ceil');
  expect(rounded.format('HH:mm')).toBe(expected);
});

it('makes links that cannot break out of their element', () => {
  expect(urlify('xem www.zeva.vn nhé')).toBe(
    'xem <a href="http://www.zeva.vn" target="_blank">www.zeva.vn</a> nhé',
  );
  expect(urlify('https://a.b/"onclick="x')).not.toContain('"onclick');
});

it('knows pictures, and plain words in Markdown', () => {
  const names = ['image/jpeg', 'a.png', 'jpg', 'image/JPEG', 'image/gif'];
  expect(names.filter(isImageType)).toEqual(['image/jpeg', 'a.png', 'jpg']);
  expect(removemarkdown('# Chào\n**bác sĩ** [Lan](https://zeva.vn)')).toBe('Chào\nbác sĩ Lan');
});
