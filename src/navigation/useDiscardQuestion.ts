import { useEffect, useRef } from 'react';
import { askToDiscard } from '../utils/askToDiscard';

/**
 * Asks before entries are left, once at a time. The question goes with what it is about, and a late
 * answer closes nothing else. `isLoss`: they are neither saved nor on their way.
 */
export const useDiscardQuestion = (isLoss: boolean) => {
  const isLossNow = useRef(isLoss);
  isLossNow.current = isLoss;
  const isOpen = useRef(false);
  /** Takes back the question that waits for an answer. */
  const withdraw = useRef<() => void>(undefined);

  const end = () => {
    withdraw.current?.();
    withdraw.current = undefined;
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: as long as the screen or the sheet is there
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
      end();
    };
  }, []);

  const ask = (leave: () => void) => {
    if (withdraw.current) return;
    const wasLoss = isLossNow.current;
    withdraw.current = askToDiscard(
      () => {
        withdraw.current = undefined;
        if (!isOpen.current) return;
        // They couldn't be saved while he was being asked.
        if (isLossNow.current && !wasLoss) ask(leave);
        else leave();
      },
      wasLoss ? 'common.unsaved' : 'common.stillSaving',
      end,
    );
  };

  return {
    ask,
    /** Leaves without a question, unless the doctor has left already. */
    leave(way: () => void) {
      end();
      if (isOpen.current) way();
    },
  };
};
