import { isSameDay } from './isSameDay';

it.each([
  ['2026-03-05T08:00', '2026-03-05T23:59', true],
  ['2026-03-05T08:00', '2026-04-05T08:00', false],
  ['2026-03-06T00:01', '2026-03-05T23:59', false],
  ['2026-03-05T08:00', undefined, false],
])('%s and %s', (message, previous, expected) => {
  expect(isSameDay({ createdAt: message }, previous ? { createdAt: previous } : null)).toBe(
    expected,
  );
});
