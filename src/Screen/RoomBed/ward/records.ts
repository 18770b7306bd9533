/*
 * Defines the ward filter's shape, choices and default, and turns a span's name into the times it
 * covers.
 */
import type { Dayjs } from 'dayjs';
import type { Id } from '../../../api/records/values';
import type { TextKey } from '../../../i18n/textKey';
import { Constant } from '../../../utils/Constant';
import { hospitalNow } from '../../../utils/hospitalClock';
import { weekOf } from '../records';

const { RECEIVED, SWITCH_BED, CANCEL, DISCHARGED } = Constant.RESERVATION_STATUS;

export const spans = {
  today: 'calendar.today',
  week: 'RoomBedScreen.thisWeek',
  month: 'RoomBedScreen.thisMonth',
} satisfies Record<string, TextKey>;

export type SpanName = keyof typeof spans;

export const stateChoices: { id: number; label: TextKey }[] = [
  { id: RECEIVED, label: 'RoomBedScreen.received' },
  { id: SWITCH_BED, label: 'RoomBedScreen.changeBed' },
  { id: CANCEL, label: 'RoomBedScreen.cancelled' },
  { id: DISCHARGED, label: 'RoomBedScreen.discharge' },
];

/** An empty list of `states` or `floors` means all. */
export type WardFilter = { span: SpanName; states: number[]; floors: Id[] };

/** What the ward shows until the doctor chooses something else */
export const everyday: WardFilter = { span: 'week', states: [RECEIVED], floors: [] };

/**
 * The type demands a range for each name in `spans`, so a new span without one fails to compile.
 */
const ranges: Record<SpanName, (now: Dayjs) => { from: Dayjs; to: Dayjs }> = {
  // At 15:20 this gives 00:00 up to 23:59:59.999 of the same day; the month below is closed in the
  // same way.
  today: (now) => ({ from: now.startOf('day'), to: now.endOf('day') }),
  week: weekOf,
  month: (now) => ({ from: now.startOf('month'), to: now.endOf('month') }),
};

/**
 * Without `now` the hospital's clock is asked at each call, so a result kept over midnight is out
 * of date.
 */
export const rangeOf = (span: SpanName, now = hospitalNow()) => ranges[span](now);
