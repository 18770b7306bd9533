import { i18n } from '../i18n/i18n';
import { localTime } from './dates';

it.each([
  ['vi', '24 tháng 12, 2026', 'thứ năm'],
  ['en', 'December 24, 2026', 'Thursday'],
  ['fr', '24 décembre 2026', 'jeudi'],
])('writes a day in %s', async (language, long, weekday) => {
  await i18n.changeLanguage(language);
  expect(localTime('2026-12-24').format('LL')).toBe(long);
  expect(localTime('2026-12-24').format('L')).toBe('24/12/2026');
  expect(localTime('2026-12-24').format('dddd')).toBe(weekday);
});
