import { useCallback, useRef, useState } from 'react';
import { useUnloadQuestion } from '../utils/useUnloadQuestion';
import type { Whereabouts } from './RoomGuard';

/**
 * Keeps whether the doctor is in the room. While he is, the browser asks before the page is closed.
 */
export const useWhereabouts = () => {
  const current = useRef<Whereabouts>('outside');
  const [isInside, setInside] = useState(false);
  useUnloadQuestion(isInside);
  const setWhereabouts = useCallback((whereabouts: Whereabouts) => {
    // The ref is up to date even if the screen closes before the next render.
    current.current = whereabouts;
    setInside(whereabouts === 'inside');
  }, []);
  return { current, isInside, setWhereabouts };
};
