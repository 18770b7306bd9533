import type { Dayjs } from 'dayjs';
import type { CircleSchedule } from '../../../api/records/liveStreams';
import { Colors } from '../../../utils/colors';
import { localTime } from '../../../utils/dates';
import { serverClock } from '../../../utils/serverClock';
import { sessionState } from '../../Conference/records';

const draft = { label: 'circle.draft', color: Colors.blue_640 } as const;
const announced = { label: 'circle.announcement', color: Colors.green_625 } as const;

export const publicationOf = ({ status }: Pick<CircleSchedule, 'status'>) =>
  status === 1 ? draft : announced;

/** When a session runs is the same here as in a conference. */
export const isJoinable = (session: CircleSchedule) => sessionState(session) === 'running';

/** Also on a phone whose clock is wrong */
export const presentTime = () => localTime(serverClock.now());

/** On the day on which it begins, and past midnight for as long as it runs. */
export const isOnDay = (session: CircleSchedule, day: Dayjs) =>
  day.isSame(session.schedule_date, 'day') ||
  (isJoinable(session) && day.isSame(presentTime(), 'day'));

/** 90 is "01:30". */
export const lengthText = (minutes: number) =>
  new Date(minutes * 60_000).toISOString().slice(11, 16);
