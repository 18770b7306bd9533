import { useLayoutEffect } from 'react';
import { taps } from '../../utils/taps';

const push = () => {
  taps.move();
  return taps.move;
};

/** For a strip that comes and goes by itself and moves the screen below: no tap hits what it moves there. */
export const usePushesScreen = () => useLayoutEffect(push, []);
