import dayjs from 'dayjs';
import { momentRound } from './momentRound';

it.each([
  ['10:30:00.000', '10:30'],
  ['10:07:00.000', '10:30'],
  ['10:30:00.001', '11:00'],
  ['23:45:00.000', '00:00'],
])('the half hour from %s on', (time, expected) => {
  const rounded = momentRound(dayjs(`2026-12-24T${time}`), 30 * 60_000, 'ceil');
  expect(rounded.format('HH:mm')).toBe(expected);
});
