/*
 * Works out from start and duration whether something is running, coming or over, and holds the
 * label and colours for each state. Sessions go through `endOf` and `sessionState` to
 * `timeStateOf`, which compares milliseconds and takes the server's time unless it is given
 * another.
 */
import type { ConferenceCircle, ConferenceSession } from '../../api/records/conferences';
import { translate } from '../../i18n/i18n';
import type { TextKey } from '../../i18n/textKey';
import { Colors } from '../../utils/colors';
import { serverClock } from '../../utils/serverClock';
import { JsonString } from '../../utils/text';

const MINUTE = 60_000;

export type TimeState = 'running' | 'coming' | 'over';

/**
 * The end is tested first and belongs to 'over', while the exact start still belongs to 'coming'.
 * A session of 30 minutes thus runs from 1 ms after its start until just before 1,800,000 ms.
 */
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

/** What is running, and what comes next */
export const nextSessions = <Session extends Timed>(sessions: Session[]) =>
  sessions.filter((session) => sessionState(session) !== 'over');

type TimeLook = { label: TextKey; color: string; textColor: string };

/**
 * The `Record` type demands an entry for each `TimeState`, so a new state doesn't compile without
 * its look.
 */
export const timeStates: Record<TimeState, TimeLook> = {
  running: { label: 'Conference.progress', color: Colors.red_75, textColor: Colors.red_635 },
  coming: { label: 'circle.incoming', color: Colors.green_50, textColor: Colors.green_625 },
  over: { label: 'circle.ended', color: Colors.gray_100, textColor: Colors.gray_600 },
};

/** The first recording of a room */
export const recordingOf = ({ live_room_recording_url }: ConferenceCircle) =>
  JsonString<{ data?: { src?: string }[] }>(live_room_recording_url)?.data?.[0]?.src;
