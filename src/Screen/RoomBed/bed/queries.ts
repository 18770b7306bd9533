import { backEnd } from '../../../api/backEnd';
import type { Id } from '../../../api/records/values';
import { useScreenQuery } from '../../../api/useScreenQuery';
import { hospitalNow } from '../../../utils/hospitalClock';
import { Keys } from '../queries';
import { toDay, weekOf } from '../records';

export const useBed = (id: Id) =>
  useScreenQuery({
    queryKey: [...Keys.bed, id],
    queryFn: async () => {
      const { data } = await backEnd().getBedDetail(id);
      if (!data) throw new Error('No such bed');
      return data;
    },
  });

/** Who has the bed this week, in whatever state. */
export const useBedWeek = (bed_ids: Id) =>
  useScreenQuery({
    queryKey: [...Keys.week, bed_ids],
    queryFn: async () => {
      const { from, to } = weekOf(hospitalNow());
      const days = { from: toDay(from), to: toDay(to) };
      return (await backEnd().getReservationInBed({ ...days, bed_ids })).data ?? [];
    },
  });
