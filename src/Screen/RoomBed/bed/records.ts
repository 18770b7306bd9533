import type { Dayjs } from 'dayjs';
import type { ReservationRow } from '../../../api/records/beds';
import { toServerClock } from '../../../utils/dates';
import { hospitalNow, hospitalTime } from '../../../utils/hospitalClock';
import { columnOf } from '../../../utils/week';
import { colorInWeek, isOvertime, weekOf } from '../records';
import type { TimeTableEvent } from './timeTable/records';

/** Who hasn't been discharged has his bed, for the rest of today at least. */
const endOf = (stay: ReservationRow, now: Dayjs) => {
  const end = stay.date_out_actual || stay.date_out;
  return !end || isOvertime(stay, now) ? now.endOf('day') : hospitalTime(end);
};

/** One card for each day of this week that a stay touches. */
export const cardsOf = (stay: ReservationRow, now = hospitalNow()): TimeTableEvent[] => {
  const { from, to } = weekOf(now);
  const begin = hospitalTime(stay.date_in);
  const end = endOf(stay, now);
  const cards: TimeTableEvent[] = [];
  let day = begin.isBefore(from) ? from : begin;
  while (day.isBefore(end) && !day.isAfter(to)) {
    cards.push({
      id: stay.ID,
      courseId: stay.name ?? '',
      day: columnOf(day),
      startTime: toServerClock(day),
      endTime: end.isSame(day, 'day') ? toServerClock(end) : '23:59',
      color: colorInWeek(stay),
    });
    day = day.startOf('day').add(1, 'day');
  }
  return cards;
};
