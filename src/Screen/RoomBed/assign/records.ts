import type { Reservation } from '../../../api/records/beds';
import { hospitalTime } from '../../../utils/hospitalClock';
import { earliestEnd, nextHalfHour, type Span } from '../records';

const USUAL_HOURS = 4;

/** A stay whose time is over says nothing of how long the patient will need the next bed. */
export const firstSpan = (previous?: Reservation, timeIn = nextHalfHour()): Span => {
  const planned = previous && hospitalTime(previous.date_out);
  const isAhead = planned && !planned.isBefore(earliestEnd(timeIn));
  return { timeIn, timeOut: isAhead ? planned : timeIn.add(USUAL_HOURS, 'hour') };
};
