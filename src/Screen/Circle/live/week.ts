import type { Dayjs } from 'dayjs';

/** Monday to Sunday, with the day in between */
export const weekOf = (day: Dayjs) => {
  const monday = day.startOf('day').subtract((day.day() + 6) % 7, 'day');
  return Array.from({ length: 7 }, (_, index) => monday.add(index, 'day'));
};

/** 90 is "01:30". */
export const lengthText = (minutes: number) =>
  new Date(minutes * 60_000).toISOString().slice(11, 16);
