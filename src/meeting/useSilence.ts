import { useStore } from 'zustand';
import { deviceTurns } from '../platform/videoRooms/deviceTurns';
import { useIsOnPhone } from './useIsOnPhone';
import type { RoomAccess } from './useRoom';

/** Why nobody in a room hears the doctor, whatever he wants there */
export const useSilence = (room?: RoomAccess) => {
  const isOnPhone = useIsOnPhone();
  const isElsewhere = useStore(
    deviceTurns,
    () => !!room && deviceTurns.isWaiting('audio', room.devices),
  );
  if (isOnPhone) return 'phone';
  return isElsewhere ? 'elsewhere' : undefined;
};
