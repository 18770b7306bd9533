import { useStore } from 'zustand';
import { deviceTurns } from '../platform/media/deviceTurns';
import { useIsOnPhone } from './useIsOnPhone';
import type { RoomAccess } from './useRoom';

/**
 * Why nobody in this room hears the doctor although his microphone is on: he is on the phone, or
 * another room has the microphone.
 */
export const useSilence = (room?: RoomAccess) => {
  const isOnPhone = useIsOnPhone();
  const isElsewhere = useStore(
    deviceTurns,
    () => !!room && deviceTurns.isWaiting('audio', room.devices),
  );
  if (isOnPhone) return 'phone';
  return isElsewhere ? 'elsewhere' : undefined;
};
