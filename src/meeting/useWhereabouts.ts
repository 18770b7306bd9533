import { useCallback, useRef, useState } from 'react';
import { useUnloadQuestion } from '../utils/useUnloadQuestion';
import type { Whereabouts } from './RoomGuard';

/** Where the doctor is, as a room tells it by `turn`; the browser asks before it closes on one inside. */
export const useWhereabouts = () => {
  const current = useRef<Whereabouts>('outside');
  const [isInside, setInside] = useState(false);
  useUnloadQuestion(isInside);
  const turn = useCallback((whereabouts: Whereabouts) => {
    // The screen may close before it is drawn again.
    current.current = whereabouts;
    setInside(whereabouts === 'inside');
  }, []);
  return { current, isInside, turn };
};
