import { useIsFocused } from '@react-navigation/native';
import { useStore } from 'zustand';
import { coveringCall, coveringMeeting } from './liveRooms';

/** Whether the doctor sees the surrounding screen: no other one, no meeting and no call covers it. */
export const useIsInSight = () => {
  const isFocused = useIsFocused();
  const isBelowMeeting = useStore(coveringMeeting, ({ shrink }) => !!shrink);
  const isBelowCall = useStore(coveringCall, ({ isOpen }) => isOpen);
  return isFocused && !isBelowMeeting && !isBelowCall;
};
