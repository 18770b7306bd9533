import { useLayoutEffect } from 'react';
import { taps } from '../../utils/taps';

/** For a strip that comes and goes by itself and moves the screen below: no tap hits what it moves there. */
export const usePushesScreen = (isAbove = true) =>
  useLayoutEffect(() => {
    if (!isAbove) return;
    taps.move();
    return taps.move;
  }, [isAbove]);
