import { useEffect, useRef } from 'react';

const PAUSE = 1_000;

/** A slow line may need some of these pauses for one picture. */
const PATIENCE = 4;

/** Tells whether a film stands still. `read` gives another value with each new picture. */
export const useStandstill = (
  isShown: boolean,
  read: () => unknown,
  onStandstill?: (isStill: boolean) => void,
) => {
  const latest = useRef(read);
  latest.current = read;
  useEffect(() => {
    if (!isShown || !onStandstill) return;
    let last: unknown;
    let pauses = 0;
    const timer = setInterval(() => {
      const now = latest.current();
      pauses = now === last ? pauses + 1 : 0;
      last = now;
      onStandstill(pauses >= PATIENCE);
    }, PAUSE);
    return () => {
      clearInterval(timer);
      onStandstill(false);
    };
  }, [isShown, onStandstill]);
};
