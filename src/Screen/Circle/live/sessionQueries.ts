/*
 * Reads a circle's sessions from a given time on, and a single session by its id. The list is one
 * request for a single page, sorted by start, so sessions beyond the first 10,000 would not
 * appear.
 */
import { backEnd } from '../../../api/backEnd';
import type { CircleSchedule } from '../../../api/records/liveStreams';
import type { GivenId, Id } from '../../../api/records/values';
import { useScreenQuery } from '../../../api/useScreenQuery';

/** All that begin on or after a day; nobody knows how far ahead a circle plans. */
export const useSessionsFrom = (circleId: GivenId, from_date: number) =>
  useScreenQuery({
    queryKey: ['getListCircleSchedule', Number(circleId), from_date],
    queryFn: async () => {
      const page = {
        page_num: 1,
        page_size: 10_000,
        sort_by: 'schedule_date',
        order: 'asc',
      } as const;
      const range = { circle_id: circleId, from_date, to_date: 0 };
      const { data } = await backEnd().getListCircleSchedule({ ...range, ...page });
      // A reply without `data` counts as a failure, whereas an empty array is a valid result:
      // nothing is planned.
      if (!data) throw new Error('No sessions for this doctor');
      return data;
    },
  });

const isWhole = (session: Partial<CircleSchedule>): session is CircleSchedule => !!session.id;

/** Null for a session that is deleted. */
export const useLiveSession = (id?: Id) =>
  useScreenQuery({
    enabled: id !== undefined,
    queryKey: ['ScheduleDetails', Number(id)],
    // The query is disabled while `id` is undefined, so the 0 mainly satisfies the type.
    queryFn: async () => {
      const session = await backEnd().getCircleScheduleDetails(id ?? 0);
      return isWhole(session) ? session : null;
    },
  });
