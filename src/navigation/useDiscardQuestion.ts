import { useEffect, useRef } from 'react';
import { askToDiscard } from '../utils/askToDiscard';
import { useIsShown } from '../utils/useIsShown';

const STILL_SAVING = 'common.stillSaving';

/**
 * Asks before the doctor leaves with unsaved entries. There is one question at a time, it
 * disappears together with its screen or sheet, and a late answer closes nothing else. `isLoss`
 * tells that the entries would be lost: they are neither saved nor being sent. With `mayBeSaved`
 * nobody knows, since the answer to the last save was lost.
 */
export const useDiscardQuestion = (isLoss: boolean, mayBeSaved = false) => {
  const question = isLoss ? (mayBeSaved ? 'common.maybeSaved' : 'common.unsaved') : STILL_SAVING;
  const questionNow = useRef<typeof question>(question);
  questionNow.current = question;
  const isOpen = useIsShown();
  /** Closes the open question. */
  const withdraw = useRef<() => void>(undefined);

  const end = () => {
    withdraw.current?.();
    withdraw.current = undefined;
  };

  // Once the save has failed, the question would still say that the entries are being sent, and hide
  // the news.
  const isSaving = question === STILL_SAVING;
  // biome-ignore lint/correctness/useExhaustiveDependencies: as long as the screen or the sheet is there
  useEffect(() => end, [isSaving]);

  const ask = (leave: () => void) => {
    if (withdraw.current) return;
    const asked = questionNow.current;
    withdraw.current = askToDiscard(
      () => {
        withdraw.current = undefined;
        if (!isOpen.current) return;
        // The save failed while the question "still saving, leave?" was open: now leaving would
        // lose them.
        if (asked === STILL_SAVING && questionNow.current !== asked) ask(leave);
        else leave();
      },
      asked,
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
