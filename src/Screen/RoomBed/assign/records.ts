import type { Reservation } from '../../../api/records/beds';
import { hospitalTime } from '../../../utils/hospitalClock';
import { earliestEnd, nextHalfHour, type Span } from '../records';

const USUAL_HOURS = 4;

/** Who is moved has his new bed from now on, or from when he is to come: until then others need it. */
export const startOfMove = ({ date_in }: Pick<Reservation, 'date_in'>, next = nextHalfHour()) => {
  const planned = hospitalTime(date_in);
  return planned.isAfter(next) ? planned : next;
};

/** A stay whose time is over says nothing of how long the patient will need the next bed. */
export const firstSpan = (previous?: Reservation, next = nextHalfHour()): Span => {
  const timeIn = previous ? startOfMove(previous, next) : next;
  const planned = previous && hospitalTime(previous.date_out);
  const isAhead = planned && !planned.isBefore(earliestEnd(timeIn));
  return { timeIn, timeOut: isAhead ? planned : timeIn.add(USUAL_HOURS, 'hour') };
};
