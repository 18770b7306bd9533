import { useQuery, useQueryClient } from '@tanstack/react-query';
import type { ConsultingRoom } from '../../../api/records/appointments';
import type { Id } from '../../../api/records/values';
import { READ_ONCE } from '../../../api/useScreenQuery';
import { ownChoices } from '../../../session/ownChoices';
import { useWorkspaceId } from '../../../session/useWorkspaceId';
import { Constant } from '../../../utils/Constant';
import { JsonString } from '../../../utils/text';
import { toggledById } from '../../../utils/toggled';

const PLACE = Constant.CHOSEN_CONSULTING_ROOMS;

/** Another browser tab may have stored those of its own workspace. */
const read = async (workspace: Id | null) => {
  const stored = JsonString<ConsultingRoom[]>(await ownChoices.read(PLACE));
  if (!Array.isArray(stored)) return [];
  return stored.filter(({ clinic_id }) => !clinic_id || clinic_id === workspace);
};

/**
 * The consulting rooms whose results the doctor wants to see, in the order of choosing; none means
 * all. The phone remembers them until he changes the workspace or signs out.
 */
export const useChosenRooms = () => {
  const cache = useQueryClient();
  const workspace = useWorkspaceId();
  const queryKey = ['chosen_consulting_rooms', workspace];
  const { data: rooms } = useQuery({
    ...READ_ONCE,
    queryKey,
    queryFn: () => read(workspace),
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: 0,
  });

  const toggle = (room: ConsultingRoom) => {
    const changed = toggledById(cache.getQueryData<ConsultingRoom[]>(queryKey) ?? [], room);
    cache.setQueryData(queryKey, changed);
    void ownChoices.write(PLACE, JSON.stringify(changed));
  };

  return { rooms, ids: rooms?.map(({ id }) => id).join(), toggle };
};
