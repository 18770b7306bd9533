import { backEnd } from '../../../api/backEnd';
import type { CircleSchedule, CircleScheduleBody } from '../../../api/records/liveStreams';
import type { GivenId, Id, Milliseconds } from '../../../api/records/values';
import { reload, thenReload } from '../../../api/reload';
import { unlessGone } from '../../../api/unlessGone';
import { useFormQuery } from '../../../api/useFormQuery';
import { useScreenQuery } from '../../../api/useScreenQuery';
import { useSendOnce } from '../../../Components/forms/useSendOnce';
import { useSession } from '../../../session/useSession';
import { serverClock } from '../../../utils/serverClock';
import { circleKeys, readSessions, useRefusedMember } from '../queries';

/** All at once */
const readAllFrom = (circle_id: GivenId, from_date: Milliseconds) =>
  readSessions({ circle_id, from_date, page_size: 10_000 });

const weeksKey = (circleId: GivenId) => ['getListCircleSchedule', Number(circleId)];

export const useSessionsFrom = (
  circleId: GivenId,
  from_date: Milliseconds,
  isConference: boolean,
) => {
  const explain = useRefusedMember(circleId);
  const read = () => readAllFrom(circleId, from_date);
  return useScreenQuery({
    queryKey: [...weeksKey(circleId), from_date],
    queryFn: () => (isConference ? read() : read().catch(explain)),
  });
};

const isWhole = (session: Partial<CircleSchedule> | null): session is CircleSchedule =>
  !!session?.id;

/** Null for a session that is deleted. */
export const readSession = async (id: Id) => {
  const session = await backEnd().getCircleScheduleDetails(id).catch(unlessGone);
  return isWhole(session) ? session : null;
};

const sessionQuery = (id: Id = 0) => ({
  enabled: id !== 0,
  queryKey: ['ScheduleDetails', Number(id)],
  queryFn: () => readSession(id),
});

export const useLiveSession = (id: Id) => useScreenQuery(sessionQuery(id));

export const useSessionToEdit = (id?: Id) => useFormQuery(sessionQuery(id));

/** Reloads a circle's lists of sessions, and the one with this id. */
export const reloadSessions = (circleId: GivenId, id?: Id) =>
  reload(weeksKey(circleId), circleKeys.sessions(circleId), sessionQuery(id).queryKey);

type SessionEntries = Omit<CircleScheduleBody, 'schedule_date'> & {
  /** If it is missing, the session begins when it is first sent. */
  start?: Milliseconds;
};

const bodyOf = ({ start, ...entries }: SessionEntries, first: Milliseconds) => ({
  ...entries,
  schedule_date: start ?? first,
});

/** When what was sent first at `since` began: the phone's clock may be wrong. */
const begunAt = (since: Date) => since.getTime() - serverClock.behind();

/** How far the clock is off is measured anew with each answer. */
const UNSURE = 60_000;

/** Plans a session, or changes the one with this id. */
export const useSaveSession = (draft: string, id?: Id) => {
  const userId = useSession()?.userID;
  const createOnce = useSendOnce<SessionEntries, CircleSchedule>({
    draft,
    send: (entries, since) => backEnd().createCircleSchedule(bodyOf(entries, begunAt(since))),
    find: async (entries, since) => {
      const { circle_id, schedule_date, title } = bodyOf(entries, begunAt(since));
      const sessions = await readAllFrom(circle_id, schedule_date - UNSURE);
      return sessions.find(
        (session) =>
          Math.abs(session.schedule_date - schedule_date) < UNSURE &&
          session.title === title &&
          session.create_by_info?.id === userId,
      );
    },
    edit: (stored, entries) =>
      backEnd().editCircleSchedule(stored.id, bodyOf(entries, stored.schedule_date)),
  });
  return (entries: SessionEntries) =>
    thenReload(
      id
        ? backEnd().editCircleSchedule(id, bodyOf(entries, serverClock.now()))
        : createOnce(entries),
      () => reloadSessions(entries.circle_id, id),
    );
};
