import { useEffect, useRef } from 'react';
import { useUnloadQuestion } from '../utils/useUnloadQuestion';
import { unsavedForms } from './unsavedForms';
import { useBeforeLeaving } from './useBeforeLeaving';
import { useCloseScreen } from './useCloseScreen';
import { useDiscardQuestion } from './useDiscardQuestion';

type Entries = {
  /** They are being sent: whoever leaves now hears what came of it, wherever he is. */
  isSaving?: boolean;
  /** The answer to the last save was lost. */
  mayBeSaved?: boolean;
  /** Whether the browser may load the page anew without losing them */
  areKept?: () => boolean;
};

/** Asks before the doctor leaves a screen with unsaved entries. */
export const useUnsavedGuard = (
  isUnsaved: boolean,
  { isSaving = false, mayBeSaved, areKept }: Entries = {},
) => {
  const close = useCloseScreen();
  const isSaved = useRef(false);
  const question = useDiscardQuestion(mayBeSaved);
  useUnloadQuestion(isUnsaved, areKept);
  useEffect(() => (isUnsaved ? unsavedForms.add() : undefined), [isUnsaved]);

  const isLoss = isUnsaved && !isSaving;
  useBeforeLeaving(isLoss, question.ask, () => isSaved.current);

  return {
    /** Leaves without asking, after a successful save; goes back unless given another way. */
    leave(way: () => void = close) {
      isSaved.current = true;
      question.leave(way);
    },
    /** Goes another `way` within the screen, such as to the next entry, and asks as well. */
    askToLeave(way: () => void) {
      if (isLoss) question.ask(way);
      else way();
    },
  };
};
