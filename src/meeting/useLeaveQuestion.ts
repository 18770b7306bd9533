import { useIsFocused, useNavigation, usePreventRemove } from '@react-navigation/native';
import { useEffect } from 'react';
import { liveRooms } from '../navigation/liveRooms';
import type { RoomGuard } from './RoomGuard';
import { useWhereabouts } from './useWhereabouts';

/**
 * For a room with a screen of its own: every way back, by button, gesture or browser, comes to `ask`
 * while the doctor is inside.
 */
export const useLeaveQuestion = (ask: () => void): RoomGuard => {
  const navigation = useNavigation();
  const isInSight = useIsFocused();
  const { current, isInside, turn } = useWhereabouts();

  usePreventRemove(isInside, ({ data }) => {
    if (current.current === 'inside') ask();
    else navigation.dispatch(data.action);
  });

  useEffect(() => liveRooms.open({ isLive: () => current.current !== 'outside' }), [current]);

  return { isInSight, turn };
};
