import { useEffect, useMemo, useState } from 'react';
import { liveRooms } from '../navigation/liveRooms';
import { useUnloadQuestion } from '../utils/useUnloadQuestion';
import type { RoomGuard } from './RoomGuard';

/** For a meeting above all screens, which makes room for what the doctor opens. */
export const useCardGuard = (isFullScreen: boolean, shrink: () => void): RoomGuard => {
  const [isHeld, setHeld] = useState(false);
  useUnloadQuestion(isHeld);

  // biome-ignore lint/correctness/useExhaustiveDependencies: as long as it fills the window
  useEffect(() => (isFullScreen ? liveRooms.open({ shrink }) : undefined), [isFullScreen]);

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
