import type { ReservationStatus } from '../../src/api/records/beds.ts';
import { HOUR, now } from '../clock.ts';
import { halfHour, halfHoursBetween, isHalfHour, onDay } from '../hospitalClock.ts';
import { Table } from '../Table.ts';
import { type BedRow, bedsOfClinic } from './beds.ts';

/** The time that a patient has a bed for. */
export type StayRow = {
  id: number;
  recordId: number;
  bed: BedRow;
  status: ReservationStatus;
  dateIn: Date;
  /** As planned */
  dateOut: Date;
  endedAt?: Date;
  /** The stay in another bed that this one goes on from */
  previousId?: number;
};

export type Span = { from: Date; to: Date };

const ANNOUNCED = 1;
export const RUNNING = 2;
export const CANCELLED = 3;
export const DISCHARGED = 4;
export const MOVED = 6;

export const stays = new Table<StayRow>(18_001);

export const isRunning = ({ status }: StayRow) => status === RUNNING;

/** Where a patient lies now, or will within half an hour. */
export const currentStayOf = (recordId: number) => {
  const running = stays.rows
    .filter((stay) => stay.recordId === recordId && isRunning(stay))
    .sort((a, b) => +a.dateIn - +b.dateIn);
  return (
    running.findLast(({ dateIn }) => dateIn <= now()) ??
    running.find(({ dateIn }) => dateIn <= halfHour(0.5))
  );
};

/**
 * Nobody has gone before he is discharged: who is late has his bed for the rest of the day, and of the
 * night.
 */
const endOfLate = () => new Date(Math.max(+onDay(1, '00:00'), +now() + 8 * HOUR));

const endOf = (stay: StayRow) => {
  if (isRunning(stay)) return stay.dateOut > now() ? stay.dateOut : endOfLate();
  return (stay.status !== CANCELLED && stay.endedAt) || stay.dateOut;
};

export const touches = (stay: StayRow, { from, to }: Span) =>
  stay.dateIn < to && endOf(stay) > from;

/** An ended stay has its bed no longer. */
const holdsBedIn = (stay: StayRow, span: Span) =>
  (stay.status === ANNOUNCED || isRunning(stay)) && touches(stay, span);

export const staysOfClinic = (clinicId: number) =>
  stays.rows.filter(({ bed }) => bed.room.floor.clinicId === clinicId);

/**
 * For how long a bed has to be free: whoever gets it for hours that are over lies there still, until he
 * is discharged.
 */
export const untilNow = ({ from, to }: Span): Span => ({ from, to: to > now() ? to : now() });

export const isFree = (bed: BedRow, span: Span, except?: StayRow) =>
  !stays.rows.some((stay) => stay.bed === bed && stay !== except && holdsBedIn(stay, span));

/** Whether there is any time left in the span. */
export const hasFreeTime = (bed: BedRow, span: Span) => {
  let { from } = span;
  const taken = stays.rows
    .filter((stay) => stay.bed === bed && holdsBedIn(stay, span))
    .sort((a, b) => +a.dateIn - +b.dateIn);
  for (const stay of taken) {
    if (stay.dateIn > from) return true;
    if (endOf(stay) > from) from = endOf(stay);
  }
  return from < span.to;
};

/** The bed that the patient has already at that time. */
export const otherStayOf = (recordId: number, span: Span, except?: StayRow) =>
  stays.rows.find(
    (stay) => stay.recordId === recordId && stay !== except && holdsBedIn(stay, span),
  );

export const isPossible = ({ from, to }: Span) =>
  isHalfHour(from) && isHalfHour(to) && halfHoursBetween(from, to) >= 1;

/** A stay with those before and after it in other beds */
export const linkedTo = (stay: StayRow) => {
  const linked = new Set([stay]);
  for (let previous = stays.byId(stay.previousId); previous; ) {
    linked.add(previous);
    previous = stays.byId(previous.previousId);
  }
  // A later stay has the higher number.
  for (const later of stays.rows)
    if ([...linked].some(({ id }) => id === later.previousId)) linked.add(later);
  return linked;
};

/** How full the ward is. What has passed of the span is no free time. */
export const occupancyOf = (clinicId: number, { from, to }: Span) => {
  const rest = { from: new Date(Math.max(+from, +now())), to };
  return {
    total_patient: staysOfClinic(clinicId).filter(
      (stay) => isRunning(stay) && touches(stay, { from, to }),
    ).length,
    empty_bed_count: bedsOfClinic(clinicId).filter((bed) => hasFreeTime(bed, rest)).length,
  };
};
