import { useEffect, useRef } from 'react';
import { callsOnScreen } from './callsOnScreen';
import { isOnPhone } from './isOnPhone';

/** Whoever begins to talk on the phone hears nothing else. It goes on when he wants it to. */
export const useSilenceInCalls = (pause: () => void) => {
  const latest = useRef(pause);
  latest.current = pause;
  useEffect(
    () =>
      callsOnScreen.subscribe((calls, before) => {
        if (isOnPhone(calls) && !isOnPhone(before)) latest.current();
      }),
    [],
  );
};
