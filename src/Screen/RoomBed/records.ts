import type { Dayjs } from 'dayjs';
import type {
  GridBed,
  Reservation,
  ReservationPatient,
  ReservationRow,
} from '../../api/records/beds';
import type { PageInfo } from '../../api/records/reply';
import type { TextKey } from '../../i18n/textKey';
import { Constant } from '../../utils/Constant';
import { Colors } from '../../utils/colors';
import { hospitalNow, hospitalTime } from '../../utils/hospitalClock';
import { nomralizeString } from '../../utils/text';
import { DAY, TIME } from '../../utils/timeFormats';
import { startOfWeek } from '../../utils/week';

const { RECEIVED, CANCEL, DISCHARGED, SWITCH_BED } = Constant.RESERVATION_STATUS;

export const bedColors = {
  free: { backgroundColor: Colors.white, borderColor: Colors.blue_primary },
  taken: { backgroundColor: Colors.gray_365, borderColor: Colors.transparent },
};

/** In the time that the doctor asks for */
export const isTaken = ({ has_empty }: Pick<GridBed, 'has_empty'>) => Number(has_empty ?? 1) === 0;

type Stay = Pick<ReservationRow, 'status' | 'date_in' | 'date_out' | 'date_out_actual'>;

const states: Record<number, { label: TextKey; color: string }> = {
  [RECEIVED]: { label: 'RoomBedScreen.received', color: Colors.blue_primary },
  [CANCEL]: { label: 'RoomBedScreen.cancelled', color: Colors.gray_500 },
  [DISCHARGED]: { label: 'RoomBedScreen.discharge', color: Colors.gray_500 },
  [SWITCH_BED]: { label: 'RoomBedScreen.changeBed', color: Colors.gray_500 },
};

/** Nothing for a state that has no name. */
export const stateOf = ({ status }: Pick<Stay, 'status'>) => states[status];

const weekColors: Record<number, string> = { 1: Colors.green_515, [RECEIVED]: Colors.blue_primary };

/** Of its cards in the week of a bed */
export const colorInWeek = ({ status }: Pick<Stay, 'status'>) =>
  weekColors[status] ?? Colors.gray_395;

/** Only then can anything be done with a stay. */
export const isRunning = ({ status }: Pick<Stay, 'status'>) => status === RECEIVED;

/** The patient should have left by now. */
export const isOvertime = (stay: Stay, now = hospitalNow()) =>
  isRunning(stay) && !!stay.date_out && !now.isBefore(hospitalTime(stay.date_out));

/**
 * When the patient leaves, or has left for home or for another bed. A stay that he left before it began
 * ends as it begins.
 */
export const endOfStay = ({ status, date_in, date_out, date_out_actual }: Stay) => {
  const hasLeft = status === DISCHARGED || status === SWITCH_BED;
  if (!hasLeft || !date_out_actual) return date_out;
  return hospitalTime(date_out_actual).isBefore(hospitalTime(date_in)) ? date_in : date_out_actual;
};

/** "Thứ hai, 21/12/2026" */
export const dayText = (time: Dayjs) => nomralizeString(time.format(`dddd, ${DAY}`));

/** By the calendar, whatever the hour; before today as well as after it */
export const daysFromToday = (time: Dayjs, now = hospitalNow()) =>
  Math.abs(time.startOf('day').diff(now.startOf('day'), 'day'));

/** Nothing for a time that isn't there. */
export const stayTimeText = (time?: string) => {
  if (!time) return '';
  const shown = hospitalTime(time);
  return `${shown.format(TIME)} ${dayText(shown)}`;
};

export const birthdayText = (birthday?: string) =>
  birthday ? hospitalTime(birthday).format(DAY) : undefined;

/** The patient of a stay, in the form that `AssignBed` takes. */
export const patientOfStay = ({ persons, emr_data }: Reservation): ReservationPatient => ({
  id: persons.id,
  emr_id: emr_data.id,
  name: persons.name,
  birthday: persons.birthday,
  medical_record_code: emr_data.ref_id,
  medical_record_name: emr_data.medical_record_name ?? '',
});

const HALF_HOUR = 30 * 60_000;

/** The next half hour; one that strikes just now stays. */
export const nextHalfHour = (time = hospitalNow()) => {
  const past = time.valueOf() % HALF_HOUR;
  return past ? time.add(HALF_HOUR - past, 'millisecond') : time;
};

export type Span = { timeIn: Dayjs; timeOut: Dayjs };

/** As planned */
export const timesOf = ({ date_in, date_out }: Pick<Stay, 'date_in' | 'date_out'>): Span => ({
  timeIn: hospitalTime(date_in),
  timeOut: hospitalTime(date_out),
});

export const earliestEnd = (timeIn: Dayjs) => timeIn.add(30, 'minute');

/** Nobody has a bed for less than half an hour: the end gives way. */
export const withLeastStay = <Times extends Span>(times: Times): Times => {
  const least = earliestEnd(times.timeIn);
  return times.timeOut.isBefore(least) ? { ...times, timeOut: least } : times;
};

export const toMinute = (time: Dayjs) => time.format('YYYY-MM-DD HH:mm');

/** As they are sent, and as a form keeps them */
export const plannedTimes = ({ timeIn, timeOut }: Span) => ({
  date_in: toMinute(timeIn),
  date_out: toMinute(timeOut),
});

export type PlannedTimes = ReturnType<typeof plannedTimes>;

export const weekOf = (time: Dayjs) => {
  const from = startOfWeek(time);
  return { from, to: from.add(6, 'day').endOf('day') };
};

type Page<Row> = { data: Row[] | null; page: PageInfo };

/** A page without the rows that lack the field `mark` */
export const wholeRows = <Row>({ data, page }: Page<Row>, mark: keyof Row) => ({
  data: data?.filter((row) => row[mark]) ?? [],
  page,
});
