/*
 * Feeds `serverClock` a `Date` header from a shifted clock and checks that the app's times follow
 * it.
 */
import { hospitalNow, hospitalTime } from './hospitalClock';
import { serverClock } from './serverClock';
import { timeSince } from './timeSince';

// The offset outlives a test: an answer with the phone's own time sets it to 0.
afterEach(() => serverClock.hear({ headers: { date: new Date().toUTCString() } }));

it.each([0, 10, -10])(
  'tells the hospital’s time, and how long ago a thing was, on a phone that is %i minutes ahead',
  (minutes) => {
    const now = Date.now() - minutes * 60_000;
    serverClock.hear({ headers: { date: new Date(now).toUTCString() } });
    expect(hospitalNow().diff(hospitalTime(new Date(now)), 'minute')).toBe(0);
    expect(timeSince(now)).toBe('vài giây trước');
    expect(timeSince(now - 3600_000)).toBe('một giờ trước');
  },
);
