import dayjs, { type Dayjs } from 'dayjs';

/** The columns of a week, in Vietnamese in every language. It begins on a Monday. */
export const WEEKDAYS = ['T2', 'T3', 'T4', 'T5', 'T6', 'T7', 'CN'];

/** The column of a day, counted from 1 */
export const columnOf = (day: Dayjs) => day.day() || 7;

export const startOfWeek = (day: Dayjs) => day.startOf('day').subtract(columnOf(day) - 1, 'day');

/** The seven days of the week that a day lies in */
export const daysOfWeek = (day: Dayjs) => {
  const first = startOfWeek(day);
  return Array.from({ length: 7 }, (_, index) => first.add(index, 'day'));
};

/** The weeks of the month that a day lies in, filled up with its neighbours' days */
export const weeksOfMonth = (day: Date) => {
  const month = dayjs(day).startOf('month');
  const length = Math.ceil((columnOf(month) - 1 + month.daysInMonth()) / 7);
  return Array.from({ length }, (_, index) =>
    daysOfWeek(month.add(index, 'week')).map((date) => date.toDate()),
  );
};

/** As `dayjs` counts them, and as the dictionaries' `calendar` calls them */
export const weekdayNames = [
  'Sunday',
  'Monday',
  'Tuesday',
  'Wednesday',
  'Thursday',
  'Friday',
  'Saturday',
] as const;
