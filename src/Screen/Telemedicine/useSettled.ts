import { useEffect, useState } from 'react';

/** Longer than two taps of a double tap are apart. */
const DOUBLE_TAP = 500;

/**
 * Whether something has been on the screen for a moment. Until then a button there must not work:
 * the tap may be the second half of a double tap on what stood in its place.
 */
export const useSettled = (shown: unknown) => {
  const [settled, setSettled] = useState<unknown>();
  useEffect(() => {
    const timer = setTimeout(() => setSettled(shown), DOUBLE_TAP);
    return () => clearTimeout(timer);
  }, [shown]);
  return settled === shown;
};
