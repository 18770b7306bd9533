import type { ConferenceCircle } from '../../api/records/conferences';
import { changeLanguage } from '../../i18n/i18n';
import { shownCircles, topicTime, trendOf } from './records';

test.each([
  [{ allTime: 3, untilLastMonth: 2 }, 1],
  [{ allTime: 2, untilLastMonth: 3 }, -1],
  [{ allTime: 2, untilLastMonth: 2 }, 0],
  [{ allTime: 2 }, 1],
  [undefined, 0],
])('the trend of %j is %d', (counts, trend) => {
  expect(trendOf(counts)).toBe(trend);
});

test('a topic of the last day tells how long ago, an older one its date', async () => {
  await changeLanguage('en');
  jest.useFakeTimers({ now: new Date(2026, 2, 5, 12) });
  const hoursAgo = (hours: number) => new Date(2026, 2, 5, 12 - hours).toISOString();
  expect(topicTime({ updatedTime: hoursAgo(5) })).toBe('5 hours ago');
  expect(topicTime({ updatedTime: hoursAgo(25) })).toBe('4/3/2026');
  expect(topicTime({ updated_at: hoursAgo(49) })).toBe('3/3/2026');
  expect(topicTime({})).toBe('');
});

test('three rooms are shown, the own ones first and none twice', () => {
  const circles = (...ids: number[]) => ids.map((id) => ({ id }) as ConferenceCircle);
  const ids = (rows: ConferenceCircle[]) => rows.map(({ id }) => id);
  expect(ids(shownCircles(circles(7, 9), circles(9, 12, 15)))).toEqual([7, 9, 12]);
  expect(ids(shownCircles([], circles(9, 12, 15, 16)))).toEqual([9, 12, 15]);
});
