import { useEffect, useRef } from 'react';
import { liveRooms } from '../navigation/liveRooms';
import type { RoomGuard } from './RoomGuard';
import { useWhereabouts } from './useWhereabouts';

/**
 * The guard of a meeting that lies above all screens: it shrinks to a card when the doctor opens
 * something else.
 */
export const useCardGuard = (isFullScreen: boolean, shrink: () => void): RoomGuard => {
  const { current, setWhereabouts } = useWhereabouts();
  const card = useRef({ isFullScreen, shrink });
  card.current = { isFullScreen, shrink };

  useEffect(
    () =>
      liveRooms.open({
        isLive: () => current.current !== 'outside',
        card: {
          isFullScreen: () => card.current.isFullScreen,
          shrink: () => card.current.shrink(),
        },
      }),
    [current],
  );

  return { isInSight: true, setWhereabouts };
};
