import { useEffect, useRef } from 'react';
import { askToDiscard } from '../utils/askToDiscard';

/**
 * Asks before entries are left, once at a time. The question goes with what it is about, and a late
 * answer closes nothing else.
 */
export const useDiscardQuestion = () => {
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

  return {
    ask(leave: () => void, isSaving: boolean) {
      if (withdraw.current) return;
      withdraw.current = askToDiscard(
        () => {
          withdraw.current = undefined;
          if (isOpen.current) leave();
        },
        isSaving ? 'common.stillSaving' : 'common.unsaved',
        end,
      );
    },
    /** Leaves without a question, unless the doctor has left already. */
    leave(way: () => void) {
      end();
      if (isOpen.current) way();
    },
  };
};
