export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;

/** In hours, for `ago` */
export const DAY = 24;

const pad = (value: number) => String(value).padStart(2, '0');

export const now = () => new Date();

/** A moment `days` from today at "HH:mm", in the zone that the process was started in. */
export const at = (days: number, time = '08:00') => {
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  const date = now();
  date.setDate(date.getDate() + days);
  date.setHours(hours, minutes, 0, 0);
  return date;
};

/** So many hours ago. Nobody writes at night: it was between nine and ten in the evening before. */
export const ago = (hours: number) => {
  const date = new Date(now().getTime() - hours * HOUR);
  const evening = new Date(date);
  evening.setHours(21, 0, 0, 0);
  if (date < evening) evening.setDate(evening.getDate() - 1);
  const since = date.getTime() - evening.getTime();
  return since < 10 * HOUR ? new Date(evening.getTime() + since / 10) : date;
};

/** Sample data says how many hours ago something was, or names the moment. */
export type When = number | Date;

export const momentOf = (when: When) => (typeof when === 'number' ? ago(when) : when);

/** For what is done day by day. Before seven the day hasn't begun, so that day 0 is yesterday. */
export const daysBack = (days: number, time: string) =>
  at(-days - Number(now() < at(0, '07:00')), time);

/** The last time that the clock showed "HH:mm" */
export const last = (time: string) => (at(0, time) <= now() ? at(0, time) : at(-1, time));

/** The next "HH:mm" that is at least so many hours away. */
export const next = (time: string, hours = 0) => {
  const today = at(0, time);
  return today.getTime() - now().getTime() >= hours * HOUR ? today : at(1, time);
};

/** "YYYY-MM-DD" */
export const day = (date: Date) =>
  `${date.getFullYear()}-${pad(date.getMonth() + 1)}-${pad(date.getDate())}`;

/** "DD/MM/YYYY", as people read it */
export const writtenDay = (date: Date) => day(date).split('-').reverse().join('/');

/** "HH:mm:ss" */
export const time = (date: Date) =>
  `${pad(date.getHours())}:${pad(date.getMinutes())}:${pad(date.getSeconds())}`;

/** "YYYY-MM-DD HH:mm:ss" */
export const dayTime = (date: Date) => `${day(date)} ${time(date)}`;
