import type { MeetingSchedule } from '../../src/api/records/mdtRooms.ts';
import { at, day } from '../clock.ts';

type Schedule = Pick<MeetingSchedule, 'date' | 'repeat_type'>;

const WEEKLY = 2;

const weekdayOf = (date: string) => new Date(`${date}T00:00`).getDay();

/** Today or later, and not before the first; for a single meeting that is over, the day it was. */
export const nextDayOf = ({ date, repeat_type }: Schedule) => {
  if (repeat_type === 0 || date > day(at(0))) return date;
  const days = repeat_type === WEEKLY ? (weekdayOf(date) - at(0).getDay() + 7) % 7 : 0;
  return day(at(days));
};

/** What every schedule carries; a weekly one also names its weekday. */
export const viewOfSchedule = <Given extends Schedule & { updatedAt: Date }>({
  updatedAt: _,
  ...schedule
}: Given) => ({
  ...schedule,
  ...(schedule.repeat_type === WEEKLY && { weekday: weekdayOf(schedule.date) }),
});

/** "DD-MM-YYYY", as some requests write a day, and "YYYY-MM-DD" */
export const dayOfText = (text = '') => text.replace(/^(\d\d)-(\d\d)-(\d{4})$/, '$3-$2-$1');
