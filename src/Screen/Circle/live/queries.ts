/*
 * Reads a circle's sessions, as a list from a given time on or one at a time, and creates or
 * changes them. A single session has one query definition, shared by viewing, editing and
 * reloading, so all three use the same key. Each save is followed by `reloadSessions`, which names
 * the lists of the circle along with that session. Creating goes through `useSendOnce`, which is
 * given a way to look up a session that an earlier try may already have stored.
 */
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

/**
 * Leaves out the start date, which `useSessionsFrom` appends, so that `reloadSessions` can name a
 * circle's lists without knowing their dates.
 */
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
    // `explain` never returns a value: it throws either the original failure or a refusal saying
    // that the doctor is no longer a member. For a conference the failure passes through
    // unchanged.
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

/**
 * A missing id becomes 0, which keeps the query disabled and its key well formed.
 */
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
  /** If it is missing, the session begins when it is sent. */
  start?: Milliseconds;
};

/**
 * The default is worked out at each call, so a second try one minute later carries a
 * `schedule_date` 60,000 ms later. This is why `find` can't look for one exact time when `start`
 * is missing.
 */
const bodyOf = ({ start = serverClock.now(), ...entries }: SessionEntries) => ({
  ...entries,
  schedule_date: start,
});

/** How far the phone's clock is off is measured anew with each answer. */
const UNSURE = 60_000;

/** Plans a session, or changes the one with this id. */
export const useSaveSession = (draft: string, id?: Id) => {
  const userId = useSession()?.userID;
  const createOnce = useSendOnce<SessionEntries, CircleSchedule>({
    draft,
    send: (entries) => backEnd().createCircleSchedule(bodyOf(entries)),
    // With a planned start both limits equal it, so only a session at that very millisecond
    // matches. Otherwise the upper limit lies a minute past the server's present time.
    find: async ({ circle_id, title, start }, since) => {
      // Any of the tries since then may have arrived.
      const from = start ?? since.getTime() - serverClock.behind() - UNSURE;
      const until = start ?? serverClock.now() + UNSURE;
      const sessions = await readAllFrom(circle_id, from);
      return sessions.find(
        (session) =>
          session.schedule_date <= until &&
          session.title === title &&
          session.create_by_info?.id === userId,
      );
    },
    // The stored start comes first, so entries without a `start` keep it instead of moving the
    // session to now.
    edit: (stored, entries) =>
      backEnd().editCircleSchedule(stored.id, bodyOf({ start: stored.schedule_date, ...entries })),
  });
  return (entries: SessionEntries) =>
    thenReload(id ? backEnd().editCircleSchedule(id, bodyOf(entries)) : createOnce(entries), () =>
      reloadSessions(entries.circle_id, id),
    );
};
