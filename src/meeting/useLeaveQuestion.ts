import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useEffect, useMemo, useRef, useState } from 'react';
import { liveRooms } from '../navigation/liveRooms';
import { useUnloadQuestion } from '../utils/useUnloadQuestion';
import type { RoomGuard } from './RoomGuard';

/**
 * For a room with a screen of its own: every way back, by button, gesture or browser, comes to `ask`
 * while the doctor is inside.
 */
export const useLeaveQuestion = (ask: () => void): RoomGuard => {
  const navigation = useNavigation();
  const [isHeld, setHeld] = useState(false);
  const isLive = useRef(false);
  useUnloadQuestion(isHeld);

  usePreventRemove(isHeld, ({ data }) => {
    if (isLive.current) ask();
    else navigation.dispatch(data.action);
  });

  useEffect(() => liveRooms.open({ isLive: () => isLive.current }), []);

  return useMemo(() => {
    const turn = (isInside: boolean) => {
      // The screen may close before it is drawn again.
      isLive.current = isInside;
      setHeld(isInside);
    };
    return {
      hold() {
        turn(true);
        return () => turn(false);
      },
    };
  }, []);
};
