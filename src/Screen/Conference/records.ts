import type {
  ConferenceCircle,
  ConferenceSession,
  ConferenceTicket,
  TicketCheckin,
} from '../../api/records/conferences';
import { translate } from '../../i18n/i18n';
import type { TextKey } from '../../i18n/textKey';
import { Colors } from '../../utils/colors';
import { localTime } from '../../utils/dates';
import { serverClock } from '../../utils/serverClock';
import { JsonString } from '../../utils/text';
import { TIME } from '../../utils/timeFormats';

const MINUTE = 60_000;

export type TimeState = 'running' | 'coming' | 'over';

export const timeStateOf = (start: number, end: number, now = serverClock.now()): TimeState => {
  if (end <= now) return 'over';
  return start < now ? 'running' : 'coming';
};

type Timed = Pick<ConferenceSession, 'schedule_date' | 'duration'>;

export const endOf = ({ schedule_date, duration = 0 }: Timed) => schedule_date + duration * MINUTE;

/** "90 phút" */
export const durationText = ({ duration = 0 }: Pick<Timed, 'duration'>) =>
  `${duration} ${translate('common.minutes')}`;

/** Without a duration it is over as soon as it begins. */
export const sessionState = (session: Timed, now?: number) =>
  timeStateOf(session.schedule_date, endOf(session), now);

const SHOWN = 3;

/** The sessions that a page shows ahead of the whole schedule */
export const nextSessions = <Session extends Timed>(sessions: Session[]) =>
  sessions.filter((session) => sessionState(session) !== 'over').slice(0, SHOWN);

type TimeLook = { label: TextKey; color: string; textColor: string };

export const timeStates: Record<TimeState, TimeLook> = {
  running: { label: 'Conference.progress', color: Colors.red_75, textColor: Colors.red_635 },
  coming: { label: 'circle.incoming', color: Colors.green_50, textColor: Colors.green_625 },
  over: { label: 'circle.ended', color: Colors.gray_100, textColor: Colors.gray_600 },
};

/** The first recording of a room */
export const recordingOf = ({ live_room_recording_url }: ConferenceCircle) =>
  JsonString<{ data?: { src?: string }[] }>(live_room_recording_url)?.data?.[0]?.src;

const PAID = '2';

/** What a ticket holds; nothing when a part of it isn't paid. */
export const paidEntriesOf = ({ org_service_trans }: ConferenceTicket) => {
  const isPaid = org_service_trans?.every(
    ({ id, payment_status }) => String(payment_status) === PAID && /^\d+$/.test(String(id)),
  );
  return isPaid && org_service_trans?.length ? org_service_trans.map(({ id }) => Number(id)) : null;
};

const isToday = (time: number | string | undefined) => {
  const moments = Number(time);
  return moments > 0 && localTime(moments).isSame(serverClock.now(), 'day');
};

const clock = (time: number | string | undefined) => localTime(Number(time)).format(TIME);

const lengthOf = (from: number, to: number) => {
  const minutes = Math.ceil((to - from) / MINUTE);
  const [hours, rest] = [Math.floor(minutes / 60), minutes % 60];
  return [hours && `${hours} giờ`, (rest || !hours) && `${rest} phút`].filter(Boolean).join(' ');
};

/** When an attendee came today; nothing when he didn't. */
export const arrivalOf = (entries: TicketCheckin[]) => {
  const entry = entries.find(({ checkin_time }) => isToday(checkin_time));
  return entry && clock(entry.checkin_time);
};

/** When he left today, and how long he was there. */
export const departureOf = (entries: TicketCheckin[]) => {
  const entry = entries.find(({ checkout_time }) => isToday(checkout_time));
  if (!entry) return undefined;
  const { checkin_time, checkout_time } = entry;
  const end = clock(checkout_time);
  if (!isToday(checkin_time)) return { end };
  const total = lengthOf(Number(checkin_time), Number(checkout_time));
  return { start: clock(checkin_time), end, total };
};
