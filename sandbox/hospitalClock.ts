import { HOUR, now } from './clock.ts';

/** Vietnam is seven hours ahead all year round, wherever this process runs. */
const AHEAD = 7 * HOUR;
const HALF_HOUR = HOUR / 2;
const DAY = 24 * HOUR;

/** "YYYY-MM-DDTHH:mm:ss" as the hospital's clocks show it */
export const wallTime = (date: Date) => new Date(date.getTime() + AHEAD).toISOString().slice(0, 19);

/** The moment at which the hospital's clocks show this; a day alone stands for its beginning. */
export const fromWallTime = (text: string) => {
  const [day = '', time = '00:00'] = text.split(/[ T]/);
  return new Date(Date.parse(`${day}T${time}Z`) - AHEAD);
};

/** A moment `days` from today in the hospital. */
export const onDay = (days: number, time: string) =>
  fromWallTime(`${wallTime(new Date(now().getTime() + days * DAY)).slice(0, 10)} ${time}`);

export const dayAfter = (day: Date) => new Date(day.getTime() + DAY);

/** The last half hour that has struck, or one so many hours from it. */
export const halfHour = (hours = 0) =>
  new Date(Math.floor(now().getTime() / HALF_HOUR) * HALF_HOUR + hours * 2 * HALF_HOUR);

export const isHalfHour = (date: Date) => date.getTime() % HALF_HOUR === 0;

export const halfHoursBetween = (from: Date, to: Date) =>
  (to.getTime() - from.getTime()) / HALF_HOUR;
