import { backEnd } from '../../../api/backEnd';
import { rowsOf } from '../../../api/pages';
import type { Id } from '../../../api/records/values';
import { useScreenQuery } from '../../../api/useScreenQuery';
import { hospitalNow } from '../../../utils/hospitalClock';
import { useTimePassing } from '../../../utils/useTimePassing';
import { Keys } from '../queries';
import { toDay, weekOf } from '../records';

const useBed = (id: Id) =>
  useScreenQuery({
    queryKey: [...Keys.bed, id],
    queryFn: async () => {
      const bed = await backEnd().getBedDetail(id);
      if (!bed) throw new Error('No such bed');
      return bed;
    },
  });

/** Who has the bed this week, in whatever state. */
const useBedWeek = (bed_ids: Id) => {
  useTimePassing('minute');
  const { from, to } = weekOf(hospitalNow());
  const days = { from: toDay(from), to: toDay(to) };
  return useScreenQuery({
    queryKey: [...Keys.week, bed_ids, days],
    queryFn: async () => rowsOf(await backEnd().getReservationInBed({ ...days, bed_ids })),
  });
};

/** The bed and its week as one query, so that the page reports a lost connection only once. */
export const useBedPage = (id: Id) => {
  const bed = useBed(id);
  const week = useBedWeek(id);
  return {
    data: bed.data && week.data && { detail: bed.data, stays: week.data },
    error: bed.error ?? week.error,
    isFetching: bed.isFetching || week.isFetching,
    refetch: () => Promise.all([bed.refetch(), week.refetch()]),
  };
};
