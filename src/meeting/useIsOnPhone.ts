import { useStore } from 'zustand';
import { deviceTurns } from '../platform/media/deviceTurns';

/** Whether the doctor is in a phone call. Until it ends, nobody in a room hears him. */
export const useIsOnPhone = () => useStore(deviceTurns, deviceTurns.isOnPhone);
