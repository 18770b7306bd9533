import { useEffect, useEffectEvent, useLayoutEffect } from 'react';
import { coveringMeeting, liveRooms } from '../navigation/liveRooms';
import type { RoomGuard } from './RoomGuard';
import { useWhereabouts } from './useWhereabouts';

/**
 * The guard of a meeting that lies above all screens: it shrinks to a card when the doctor opens
 * something else.
 */
export const useCardGuard = (isFullScreen: boolean, shrink: () => void): RoomGuard => {
  const { current, setWhereabouts } = useWhereabouts();
  const makeSmall = useEffectEvent(shrink);

  useEffect(
    () => liveRooms.open({ isLive: () => current.current !== 'outside', isCard: true }),
    [current],
  );

  useLayoutEffect(() => {
    if (!isFullScreen) return;
    coveringMeeting.setState({ shrink: () => makeSmall() });
    return () => coveringMeeting.setState({ shrink: undefined });
  }, [isFullScreen]);

  return { isInSight: true, setWhereabouts };
};
