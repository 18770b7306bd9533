import { useEffect, useRef } from 'react';
import { askToDiscard } from '../utils/askToDiscard';
import { useIsShown } from '../utils/useIsShown';

/**
 * Asks before the doctor leaves with unsaved entries. There is one question at a time, it
 * disappears together with its screen or sheet, and a late answer closes nothing else. With
 * `mayBeSaved` nobody knows whether the entries would be lost, since the answer to the last save was.
 */
export const useDiscardQuestion = (mayBeSaved = false) => {
  const isOpen = useIsShown();
  /** Closes the open question. */
  const withdraw = useRef<() => void>(undefined);

  const end = () => {
    withdraw.current?.();
    withdraw.current = undefined;
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: as long as the screen or the sheet is there
  useEffect(() => end, []);

  return {
    ask(leave: () => void) {
      withdraw.current ??= askToDiscard(
        () => {
          withdraw.current = undefined;
          if (isOpen.current) leave();
        },
        mayBeSaved ? 'common.maybeSaved' : 'common.unsaved',
        end,
      );
    },
    /** Leaves without asking. Does nothing if the doctor has already left. */
    leave(way: () => void) {
      end();
      if (isOpen.current) way();
    },
  };
};
