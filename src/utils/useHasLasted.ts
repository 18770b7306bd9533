import { useEffect, useState } from 'react';

/** Whether something has been so for this many milliseconds. What comes and goes would only flicker. */
export const useHasLasted = (isSo: boolean, time: number) => {
  const [hasLasted, setLasted] = useState(false);
  useEffect(() => {
    if (!isSo) return;
    const timer = setTimeout(() => setLasted(true), time);
    return () => {
      clearTimeout(timer);
      setLasted(false);
    };
  }, [isSo, time]);
  return isSo && hasLasted;
};
