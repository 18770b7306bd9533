import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { liveRooms } from '../navigation/liveRooms';
import { useBeforeLeaving } from '../navigation/useBeforeLeaving';
import type { RoomGuard } from './RoomGuard';
import { useWhereabouts } from './useWhereabouts';

/**
 * For a room with a screen of its own: every way back, by button, gesture or browser, comes to `ask`
 * while the doctor is inside.
 */
export const useLeaveQuestion = (ask: () => void): RoomGuard => {
  const isInSight = useIsFocused();
  const { current, isInside, turn } = useWhereabouts();

  useBeforeLeaving(isInside, (leave) => {
    if (current.current === 'inside') ask();
    else leave();
  });

  useEffect(() => liveRooms.open({ isLive: () => current.current !== 'outside' }), [current]);

  return { isInSight, turn };
};
