import { useEffect, useRef } from 'react';

/** Whether the caller is still there, for what comes late. */
export const useIsShown = () => {
  const isShown = useRef(false);
  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);
  return isShown;
};
