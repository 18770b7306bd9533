import { useStore } from 'zustand';
import { callsOnScreen } from '../platform/calls/callsOnScreen';
import { isOnPhone } from '../platform/calls/isOnPhone';

/** As long as he is, nobody in a room hears the doctor. */
export const useIsOnPhone = () => useStore(callsOnScreen, isOnPhone);
