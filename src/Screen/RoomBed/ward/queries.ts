/*
 * Loads what the ward screen shows: floors, stays and beds. The floors come first in the chain,
 * since the chosen ones are checked against them and the result limits both paged lists. Filter,
 * clinic and days go into the query keys, so changing one of them leads to another cache entry.
 * Until the filter has been read, the two lists stay switched off.
 */
import { backEnd } from '../../../api/backEnd';
import { rowsOf, usePages } from '../../../api/pages';
import type { Id } from '../../../api/records/values';
import { READ_OFTEN, READ_ONCE, useScreenQuery } from '../../../api/useScreenQuery';
import { useWorkspaceId } from '../../../session/useWorkspaceId';
import { Constant } from '../../../utils/Constant';
import { toServerDay } from '../../../utils/dates';
import { hospitalNow } from '../../../utils/hospitalClock';
import { useTimePassing } from '../../../utils/useTimePassing';
import { toMinute, wholeRows } from '../records';
import { Keys } from '../wardKeys';
import { everyday, rangeOf, type WardFilter } from './records';

type Floors = ReturnType<typeof useFloors>;

/** The storeys of the workspace's house. */
const useFloors = () => {
  const ws_id = useWorkspaceId();
  return useScreenQuery({
    ...READ_ONCE,
    queryKey: [...Keys.floors, ws_id],
    queryFn: async () => rowsOf(await backEnd().getRoomBedLocations({ ws_id })),
    enabled: !!ws_id,
  });
};

/**
 * Ignore chosen floors that no longer exist: they would empty the ward, and the doctor couldn't
 * deselect them.
 */
const chosenFloors = (chosen: Id[], { data, error }: Pick<Floors, 'data' | 'error'>) => {
  // With floors 1 and 2 loaded, a stored choice of [2, 9] becomes [2].
  if (data) return chosen.filter((id) => data.some((floor) => floor.id === id));
  // Without data, an error drops the choice, since it can't be checked; while loading, it is kept
  // as it stands.
  return error ? [] : chosen;
};

/** The ward's stays, and its beds with the free time that is left in the chosen days. */
export const useWard = (filter: WardFilter | undefined, keyword: string, isLeaving: boolean) => {
  const clinic = useWorkspaceId();
  const floors = useFloors();
  // `everyday` just fills the variables while the filter is unknown; `enabled` below keeps it from
  // being requested.
  const { span, states, floors: picked } = filter ?? everyday;
  const ids = chosenFloors(picked, floors);
  // With no floor chosen, the ids of all loaded floors are sent. If there are none either, `place`
  // leaves the parameter out.
  const loc_ids = (ids.length ? ids : floors.data?.map(({ id }) => id))?.join();
  const place = loc_ids ? { loc_ids } : {};
  // The view of those leaving asks for received stays whatever states are chosen. An empty text
  // means all states and is left out of the request.
  const status = isLeaving ? String(Constant.RESERVATION_STATUS.RECEIVED) : states.join();
  const enabled = !!clinic && !!filter;

  // Redraws after midnight, when "today" has changed.
  useTimePassing('minute');
  const { from, to } = rangeOf(span);

  // The key holds days rather than exact times, so it stays the same through the minute redraws
  // and changes when the range does.
  const stays = usePages({
    ...READ_OFTEN,
    queryKey: [
      ...Keys.stays,
      clinic,
      keyword,
      toServerDay(from),
      toServerDay(to),
      status,
      isLeaving,
      ids,
    ],
    load: async (page_num) => {
      const answer = await backEnd().getReservationsList({
        ws_id: clinic,
        keyword,
        sort_by: 'date_in',
        order: 'desc',
        from: toServerDay(from),
        to: toServerDay(to),
        ...(isLeaving && { near_discharge: 1 }),
        page_size: 10,
        page_num,
        ...(status && { status }),
        ...place,
      });
      return wholeRows(answer, 'ID');
    },
    enabled,
  });

  // The start is read from the clock at each load, as only free time from now on matters. It is
  // not in the key, which would otherwise change every minute.
  const beds = usePages({
    ...READ_OFTEN,
    queryKey: [...Keys.beds, clinic, toServerDay(to), ids],
    load: async (page_num) => {
      const answer = await backEnd().getListRoomBed({
        workspace_id: clinic,
        from: toMinute(hospitalNow()),
        to: toMinute(to),
        page_size: 100,
        page_num,
        ...place,
      });
      return wholeRows(answer, 'name');
    },
    enabled,
  });

  // These are the checked ids, not the stored ones, so the screen can show the choice that the
  // requests use.
  return { stays, beds, floors, chosenFloors: ids };
};
