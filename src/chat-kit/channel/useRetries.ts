import { useCallback } from 'react';
import { useIsShown } from '../../utils/useIsShown';
import { wait } from '../../utils/wait';

export const TRY_AGAIN_AFTER = 3000;

/** For pages that a list requests only once: retries until it works or the component is gone. */
export const useRetries = () => {
  const isShown = useIsShown();
  return useCallback(
    async (load: () => Promise<unknown>) => {
      while (isShown.current)
        try {
          await load();
          return;
        } catch {
          await wait(TRY_AGAIN_AFTER);
        }
    },
    [isShown],
  );
};
