import dayjs from 'dayjs';
import type {
  Appointment,
  InvoiceStatus,
  UpcomingAppointment,
} from '../../api/records/appointments';
import type { CareTeam } from '../../api/records/carePlans';
import type { Id } from '../../api/records/values';
import type { TextKey } from '../../i18n/textKey';
import type { ColorName } from '../../utils/colors';
import { localized, localTime } from '../../utils/dates';
import { hospitalNow, hospitalTime } from '../../utils/hospitalClock';
import { DAY, DAY_OF_YEAR, TIME } from '../../utils/timeFormats';
import { placeInTeam } from '../Careplan/records';

export const ONLINE = 2;

/** The kind of an appointment by its `method`, in words */
export const methodText = (method: unknown): TextKey =>
  method === ONLINE ? 'common.online' : 'common.offline';

type UpcomingTimes = Partial<Pick<UpcomingAppointment, 'time' | 'start_time' | 'date'>>;

/** `time` is the clinic's clock marked as UTC; it reads the same wherever the phone is. */
const upcomingTime = (time: string) => localized(dayjs.utc(time));

/** When an upcoming appointment begins; the other fields stand in for a missing `time`. */
export const startOf = ({ time, start_time, date }: UpcomingTimes) => {
  if (time) return upcomingTime(time);
  const written = start_time || date;
  return written ? localTime(written) : undefined;
};

type DayGroup = { name: string; value: UpcomingAppointment[] };

/** One group a day, "DD/MM/YYYY", in the order of their first appointments. */
export const groupByDay = (appointments: UpcomingAppointment[]): DayGroup[] => {
  const groups = new Map<string, UpcomingAppointment[]>();
  for (const appointment of appointments) {
    const name = startOf(appointment)?.format(DAY) ?? '';
    groups.set(name, [...(groups.get(name) ?? []), appointment]);
  }
  return [...groups].map(([name, value]) => ({ name, value }));
};

/** "23/12 Thứ tư" */
export const dayText = (name: string) => {
  if (!name) return '';
  const [date, weekday = ''] = localTime(name, DAY).format(`${DAY_OF_YEAR}|dddd`).split('|');
  return `${date} ${weekday.charAt(0).toUpperCase()}${weekday.slice(1)}`;
};

type WrittenTimes = Partial<Pick<Appointment, 'start_time' | 'date'>>;

/** "07:30 - 23/12/2026", or the day alone. */
export const timeText = ({ start_time, date }: WrittenTimes) => {
  if (start_time) return localTime(start_time).format(`${TIME} - ${DAY}`);
  return date ? localTime(date).format(DAY) : '--/-- --/--/----';
};

/** "in three hours"; nothing for an appointment without a time. */
export const relativeTimeText = ({ start_time, date }: WrittenTimes) => {
  const start = start_time || date;
  return start ? hospitalTime(start).from(hospitalNow()) : undefined;
};

/** How a payment stands; an unpaid one shows its price. */
export const paymentStates: Record<InvoiceStatus, { color: ColorName; text?: TextKey }> = {
  1: { color: 'red' },
  2: { color: 'yellow', text: 'TelemedicineDetailScreen.isProcessing' },
  3: { color: 'green', text: 'TelemedicineDetailScreen.isPaid' },
};

/** The video visit is open to the appointment's own doctor at any time. */
export const mayJoinVisit = ({ doctor_id }: Appointment, doctorId: Id | undefined) =>
  doctor_id === doctorId;

/** The call that a topic leads to is open to him until a day after the appointment. */
export const mayJoinCall = (
  { room_call: room, status, appt_time }: Appointment,
  doctorId: Id | undefined,
) =>
  !!room?.token &&
  room.doctor_id === doctorId &&
  status !== 1 &&
  !(appt_time && hospitalNow().isAfter(hospitalTime(appt_time).add(1, 'day')));

type CareTeamState = 'JOINED' | 'UNJOINED' | 'NOT_IN_CARETEAM';

/** The doctor's place in a care team. */
export const careTeamState = (
  team: Pick<CareTeam, 'care_team_doctor'> | null | undefined,
  doctorId: number | undefined,
): CareTeamState => {
  const place = placeInTeam(team, doctorId)?.is_accepted;
  if (place === 1) return 'JOINED';
  return place === 0 ? 'UNJOINED' : 'NOT_IN_CARETEAM';
};
