import type { Dayjs } from 'dayjs';
import { mondayOf } from '../../../utils/dates';

/** Monday to Sunday, with the day in between */
export const weekOf = (day: Dayjs) => {
  const monday = mondayOf(day);
  return Array.from({ length: 7 }, (_, index) => monday.add(index, 'day'));
};

/** 90 is "01:30". */
export const lengthText = (minutes: number) =>
  new Date(minutes * 60_000).toISOString().slice(11, 16);
