import dayjs, { type Dayjs } from 'dayjs';
import utc from 'dayjs/plugin/utc';
import { localized } from './dates';

dayjs.extend(utc);

/** Vietnam is seven hours ahead all year round. */
const AHEAD = 7;

const hasZone = (text: string) => /(Z|[+-]\d\d:?\d\d)$/.test(text);

/**
 * A time as the hospital's clocks show it, on a phone in any zone. It is held as if those clocks
 * stood at Greenwich, so that reckoning with it and writing it never meet the phone's own zone.
 */
export const hospitalTime = (time: string | Date) => {
  const isMoment = typeof time !== 'string' || hasZone(time);
  return localized(isMoment ? dayjs(time).utc().add(AHEAD, 'hour') : dayjs.utc(time ?? null));
};

export const hospitalNow = () => hospitalTime(new Date());

/** For the phone's wheels, which know only its own zone. */
export const toWheel = (time: Dayjs) => new Date(time.format('YYYY-MM-DDTHH:mm'));
export const fromWheel = (date: Date) => hospitalTime(dayjs(date).format('YYYY-MM-DDTHH:mm'));
