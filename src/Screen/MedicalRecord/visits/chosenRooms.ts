import AsyncStorage from '@react-native-async-storage/async-storage';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import type { ConsultingRoom } from '../../../api/records/appointments';
import { useWorkspaceId } from '../../../session/useWorkspaceId';
import { Constant } from '../../../utils/Constant';
import { JsonString } from '../../../utils/text';
import { toggledById } from '../../../utils/toggled';

const PLACE = Constant.CHOSEN_CONSULTING_ROOMS;

const read = async (): Promise<ConsultingRoom[]> => {
  const stored = JsonString(await AsyncStorage.getItem(PLACE).catch(() => null));
  return Array.isArray(stored) ? stored : [];
};

/**
 * The consulting rooms whose results the doctor wants to see, in the order of choosing; none means
 * all. The phone remembers them until he changes the workspace or signs out.
 */
export const useChosenRooms = () => {
  const cache = useQueryClient();
  const queryKey = ['chosen_consulting_rooms', useWorkspaceId()];
  const { data: rooms } = useQuery({
    queryKey,
    queryFn: read,
    networkMode: 'always',
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: 0,
  });

  const toggle = (room: ConsultingRoom) => {
    const changed = toggledById(cache.getQueryData<ConsultingRoom[]>(queryKey) ?? [], room);
    cache.setQueryData(queryKey, changed);
    AsyncStorage.setItem(PLACE, JSON.stringify(changed)).catch(() => {});
  };

  return { rooms, ids: rooms?.map(({ id }) => id).join(), toggle };
};
