import { useStore } from 'zustand';
import { deviceTurns } from '../platform/videoRooms/deviceTurns';
import type { RoomClient } from '../platform/videoRooms/RoomClient';
import { useIsOnPhone } from './useIsOnPhone';

/** Why nobody in a room hears the doctor, whatever he wants there */
export const useSilence = (room?: RoomClient) => {
  const isOnPhone = useIsOnPhone();
  const isElsewhere = useStore(
    deviceTurns,
    () => !!room && deviceTurns.isWaiting('audio', room.devices),
  );
  if (isOnPhone) return 'phone';
  return isElsewhere ? 'elsewhere' : undefined;
};
