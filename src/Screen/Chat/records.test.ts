/*
 * Stops the clock at 08:00 UTC and checks the status text: a last sign at 07:00 gives an hour ago,
 * one five seconds ahead gives nothing.
 */
import { getUserActivityStatus } from './records';

test.each([
  ['is there', { online: true, last_active: '2026-03-02T07:00:00Z' }, 'Trực tuyến'],
  ['left', { last_active: '2026-03-02T07:00:00Z' }, 'Trực tuyến lần cuối một giờ trước'],
  ['has just left, by a faster clock', { last_active: '2026-03-02T08:00:05Z' }, ''],
  ['was never there', {}, ''],
])('a colleague who %s', (_, user, status) => {
  jest.useFakeTimers({ now: Date.parse('2026-03-02T08:00:00Z') });
  expect(getUserActivityStatus({ id: '1002', ...user })).toBe(status);
});
