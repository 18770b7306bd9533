import { useEffect, useRef } from 'react';
import { liveRooms } from '../navigation/liveRooms';
import type { RoomGuard } from './RoomGuard';
import { useWhereabouts } from './useWhereabouts';

/** For a meeting above all screens, which makes room for what the doctor opens. */
export const useCardGuard = (isFullScreen: boolean, shrink: () => void): RoomGuard => {
  const { current, turn } = useWhereabouts();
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

  return { isInSight: true, turn };
};
