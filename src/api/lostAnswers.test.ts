/*
 * Checks that `isStoredSince` allows for the gap between the phone's clock and the server's.
 */
import { toServerTime } from '../utils/dates';
import { serverClock } from '../utils/serverClock';
import { isStoredSince } from './lostAnswers';

it.each([0, 10, -10])('recognises a thing on a phone that is %i minutes ahead', (minutes) => {
  const since = new Date();
  const atServer = (seconds: number) =>
    new Date(since.getTime() - minutes * 60_000 + seconds * 1000);
  serverClock.hear({ headers: { date: atServer(0).toUTCString() } });
  expect(isStoredSince(atServer(1).toISOString(), since)).toBe(true);
  expect(isStoredSince(atServer(-30).toISOString(), since)).toBe(false);
  // A reply without a date must keep the known gap. Were it reset, -10 would fail next: that entry
  // lies 9.5 minutes after `since`.
  serverClock.hear({ headers: {} });
  expect(isStoredSince(atServer(-30).toISOString(), since)).toBe(false);
  expect(isStoredSince(toServerTime(atServer(1)), since)).toBe(true);
  expect(isStoredSince(undefined, since)).toBe(false);
});
