import { useIsFocused } from '@react-navigation/native';
import { useStore } from 'zustand';
import { coveringMeeting } from './liveRooms';

/** Whether the doctor sees the surrounding screen: neither another one nor a meeting covers it. */
export const useIsInSight = () => {
  const isFocused = useIsFocused();
  const isCovered = useStore(coveringMeeting, ({ shrink }) => !!shrink);
  return isFocused && !isCovered;
};
