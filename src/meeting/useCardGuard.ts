import { useEffect, useMemo, useState } from 'react';
import { liveRooms } from '../navigation/liveRooms';
import { useUnloadQuestion } from '../utils/useUnloadQuestion';
import { holdBackButton } from './holdBackButton';
import type { RoomGuard } from './RoomGuard';

/** For a meeting above all screens. What lies below isn't to be left unseen. */
export const useCardGuard = (isFullScreen: boolean, shrink: () => void): RoomGuard => {
  const [isHeld, setHeld] = useState(false);
  useUnloadQuestion(isHeld);

  // biome-ignore lint/correctness/useExhaustiveDependencies: as long as it fills the window
  useEffect(() => {
    if (!isFullScreen) return;
    const endings = [holdBackButton(), liveRooms.open({ shrink })];
    return () => {
      for (const end of endings) end();
    };
  }, [isFullScreen]);

  return useMemo(
    () => ({
      hold() {
        setHeld(true);
        return () => setHeld(false);
      },
    }),
    [],
  );
};
