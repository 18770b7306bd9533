import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { liveRooms } from '../navigation/liveRooms';
import { useBeforeLeaving } from '../navigation/useBeforeLeaving';
import type { RoomGuard } from './RoomGuard';
import { useWhereabouts } from './useWhereabouts';

/**
 * The guard of a room that has a screen of its own: while the doctor is inside, `ask` is called
 * instead of going back, whether by button, gesture or browser. It gets a function that goes back.
 */
export const useLeaveQuestion = (ask: (leave: () => void) => void): RoomGuard => {
  const isInSight = useIsFocused();
  const { current, isInside, setWhereabouts } = useWhereabouts();

  useBeforeLeaving(isInside, (leave) => {
    if (current.current === 'inside') ask(leave);
    else leave();
  });

  useEffect(() => liveRooms.open({ isLive: () => current.current !== 'outside' }), [current]);

  return { isInSight, setWhereabouts };
};
