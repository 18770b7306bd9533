import { backEnd } from '../../../api/backEnd';
import { rowsOf } from '../../../api/pages';
import type { Id } from '../../../api/records/values';
import { unlessGone } from '../../../api/unlessGone';
import { READ_OFTEN, useScreenQuery } from '../../../api/useScreenQuery';
import { toServerDay } from '../../../utils/dates';
import { hospitalNow } from '../../../utils/hospitalClock';
import { useTimePassing } from '../../../utils/useTimePassing';
import { weekOf } from '../records';
import { Keys } from '../wardKeys';

const useBed = (id: Id) =>
  useScreenQuery({
    ...READ_OFTEN,
    queryKey: [...Keys.bed, id],
    // The answer about a bed that was removed from the ward is empty.
    queryFn: async () => (await backEnd().getBedDetail(id).catch(unlessGone)) || null,
  });

/** Who has the bed this week, in whatever state. */
const useBedWeek = (bed_ids: Id) => {
  useTimePassing('minute');
  const { from, to } = weekOf(hospitalNow());
  const days = { from: toServerDay(from), to: toServerDay(to) };
  return useScreenQuery({
    ...READ_OFTEN,
    queryKey: [...Keys.week, bed_ids, days],
    queryFn: async () => rowsOf(await backEnd().getReservationInBed({ ...days, bed_ids })),
  });
};

/**
 * The bed and its week as one query, so that the page reports a lost connection only once. Who has the
 * bed is shown also while nothing else is known of it.
 */
export const useBedPage = (id: Id) => {
  const bed = useBed(id);
  const week = useBedWeek(id);
  return {
    data: week.data && { detail: bed.data, stays: week.data },
    error: week.error ?? bed.error,
    isFetching: week.isFetching,
    refetch: () => Promise.all([bed.refetch(), week.refetch()]),
  };
};
