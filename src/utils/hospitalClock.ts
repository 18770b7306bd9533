import dayjs, { type Dayjs } from 'dayjs';
import { localized } from './dates';
import { serverClock } from './serverClock';

/** Vietnam is seven hours ahead all year round. */
const AHEAD = 7;

const hasZone = (text: string) => /(Z|[+-]\d\d:?\d\d)$/.test(text);

/**
 * A time in the hospital's time zone, whatever the phone's zone is. The wall-clock time is stored
 * as if it were UTC, so that calculating and formatting never apply the phone's own zone.
 */
export const hospitalTime = (time: string | Date) => {
  const isMoment = typeof time !== 'string' || hasZone(time);
  // A server may leave a time out: that isn't now.
  return localized(
    isMoment
      ? dayjs(time ?? null)
          .utc()
          .add(AHEAD, 'hour')
      : dayjs.utc(time),
  );
};

/** The moment itself, for what goes by the phone's own zone, such as its calendar */
export const momentOf = (time: Dayjs) => time.subtract(AHEAD, 'hour').toDate();

/** Also on a phone whose clock is wrong */
export const hospitalNow = () => hospitalTime(new Date(serverClock.now()));

/** For native date pickers, which know only the phone's own time zone */
export const toWheel = (time: Dayjs) => new Date(time.format('YYYY-MM-DDTHH:mm'));
export const fromWheel = (date: Date) => hospitalTime(dayjs(date).format('YYYY-MM-DDTHH:mm'));

/** For what `localTime` reads. Abroad, or on a phone whose clock is wrong, it may be another day. */
export const hospitalToday = () => toWheel(hospitalNow());
