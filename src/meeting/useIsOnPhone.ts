import { useStore } from 'zustand';
import { callsOnScreen } from '../platform/calls/callsOnScreen';
import { isOnPhone } from '../platform/calls/isOnPhone';

/** Whether the doctor is in a phone call. Until it ends, nobody in a room hears him. */
export const useIsOnPhone = () => useStore(callsOnScreen, isOnPhone);
