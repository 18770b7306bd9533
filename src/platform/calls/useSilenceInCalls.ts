import { useEffect, useRef } from 'react';
import { deviceTurns } from '../media/deviceTurns';

/** Whoever begins to talk on the phone hears nothing else. It goes on when he wants it to. */
export const useSilenceInCalls = (pause: () => void) => {
  const latest = useRef(pause);
  latest.current = pause;
  useEffect(
    () =>
      deviceTurns.subscribe((now, before) => {
        if (deviceTurns.isOnPhone(now) && !deviceTurns.isOnPhone(before)) latest.current();
      }),
    [],
  );
};
