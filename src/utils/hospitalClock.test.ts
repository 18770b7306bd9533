/*
 * Checks that times keep the hospital's wall clock, on the way in, out to real moments, and
 * through the native pickers.
 */
import { fromWheel, hospitalTime, momentOf, toWheel } from './hospitalClock';

const FORMAT = 'YYYY-MM-DD HH:mm';

it('shows the hospital’s clock wherever the phone is', () => {
  // Only a text with a zone is moved: 18:15 UTC plus seven hours is 01:15 on the next day.
  const times = [
    ['2026-12-21T08:30:00', '2026-12-21 08:30'],
    ['2026-12-21 08:30:00', '2026-12-21 08:30'],
    ['2026-12-21T18:15:00.000Z', '2026-12-22 01:15'],
    ['2026-12-21T08:30:00+07:00', '2026-12-21 08:30'],
  ];
  for (const [text = '', shown] of times) expect(hospitalTime(text).format(FORMAT)).toBe(shown);
  expect(hospitalTime(new Date('2026-12-21T18:15:00Z')).format(FORMAT)).toBe('2026-12-22 01:15');
  expect(hospitalTime(undefined as unknown as string).format(FORMAT)).toBe('–');
  // The way back takes the seven hours off: 08:30 is 01:30 UTC.
  expect(momentOf(hospitalTime('2026-12-21 08:30')).toISOString()).toBe('2026-12-21T01:30:00.000Z');
});

it('gives the wheels the same hour and takes it back', () => {
  const time = hospitalTime('2026-03-29T08:30:00');
  expect(toWheel(time).getHours()).toBe(8);
  // The wheel's date is cut to the minute, so only a time without seconds comes back equal.
  expect(fromWheel(toWheel(time)).valueOf()).toBe(time.valueOf());
});

it('names the day in the language of the app, whatever else has been opened', () => {
  expect(hospitalTime('2026-12-23T08:30:00').format('dddd')).toBe('thứ tư');
});
