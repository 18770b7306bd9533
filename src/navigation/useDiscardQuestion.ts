import { useEffect, useRef } from 'react';
import { askToDiscard } from '../utils/askToDiscard';
import { useIsShown } from '../utils/useIsShown';

/**
 * Asks before the doctor leaves with unsaved entries. There is one question at a time, it
 * disappears together with its screen or sheet, and a late answer closes nothing else. `isLoss`
 * tells that the entries would be lost: they are neither saved nor being sent.
 */
export const useDiscardQuestion = (isLoss: boolean) => {
  const isLossNow = useRef(isLoss);
  isLossNow.current = isLoss;
  const isOpen = useIsShown();
  /** Closes the open question. */
  const withdraw = useRef<() => void>(undefined);

  const end = () => {
    withdraw.current?.();
    withdraw.current = undefined;
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: as long as the screen or the sheet is there
  useEffect(() => end, []);

  const ask = (leave: () => void) => {
    if (withdraw.current) return;
    const wasLoss = isLossNow.current;
    withdraw.current = askToDiscard(
      () => {
        withdraw.current = undefined;
        if (!isOpen.current) return;
        // The save failed while the question "still saving, leave?" was open: now leaving would
        // lose them.
        if (isLossNow.current && !wasLoss) ask(leave);
        else leave();
      },
      wasLoss ? 'common.unsaved' : 'common.stillSaving',
      end,
    );
  };

  return {
    ask,
    /** Leaves without asking. Does nothing if the doctor has already left. */
    leave(way: () => void) {
      end();
      if (isOpen.current) way();
    },
  };
};
