import { useEffect, useState } from 'react';

/** A value that changes often, as it was when it last stood still for `pause` milliseconds. */
export const useDebounced = <Value>(value: Value, pause: number) => {
  const [settled, setSettled] = useState(value);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(value), pause);
    return () => clearTimeout(timer);
  }, [value, pause]);
  return settled;
};
