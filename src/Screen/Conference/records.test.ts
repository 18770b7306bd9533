/*
 * Checks how a session's state changes around its start and its end, and that this state and the
 * arrival time follow the server's clock when the phone's is wrong.
 */
import { serverClock } from '../../utils/serverClock';
import { arrivalOf } from './checkin/records';
import { sessionState } from './records';

const start = new Date(2024, 2, 5, 8).getTime();
const MINUTE = 60_000;

// The rows test the edges: exactly at its start a session of 30 minutes is still coming, while one
// without a duration is already over.
it.each([
  [30, -10 * MINUTE, 'coming'],
  [30, 0, 'coming'],
  [30, 1, 'running'],
  [30, 30 * MINUTE, 'over'],
  [undefined, -1, 'coming'],
  [undefined, 0, 'over'],
])('a session of %s minutes, %s ms after its start, is %s', (duration, after, state) => {
  expect(sessionState({ schedule_date: start, duration }, start + after)).toBe(state);
});

it('goes by the server’s clock on a phone that is a day slow', () => {
  jest.useFakeTimers({ now: start - 24 * 60 * MINUTE });
  const date = new Date(start + MINUTE);
  serverClock.hear({ headers: { date: date.toUTCString() } });
  expect(sessionState({ schedule_date: start, duration: 30 })).toBe('running');
  expect(arrivalOf([{ checkin_time: date.getTime() }])).toBe('08:01');
  // Gives the shared clock the phone's own time again, so that the difference of a day doesn't
  // outlast this test.
  serverClock.hear({ headers: { date: new Date().toUTCString() } });
});
