import { useEffect, useRef } from 'react';
import { useUnloadQuestion } from '../utils/useUnloadQuestion';
import { unsavedForms } from './unsavedForms';
import { useBeforeLeaving } from './useBeforeLeaving';
import { useCloseScreen } from './useCloseScreen';
import { useDiscardQuestion } from './useDiscardQuestion';

type Entries = {
  isSaving?: boolean;
  /** The answer to the last save was lost. */
  mayBeSaved?: boolean;
  /** Whether the browser may load the page anew without losing them */
  areKept?: () => boolean;
};

/**
 * Asks before the doctor leaves a screen with unsaved entries. Returns a function that leaves
 * without asking, to be called after a successful save; it goes back unless given another way.
 */
export const useUnsavedGuard = (
  isUnsaved: boolean,
  { isSaving = false, mayBeSaved, areKept }: Entries = {},
) => {
  const close = useCloseScreen();
  const isSaved = useRef(false);
  const question = useDiscardQuestion(isUnsaved && !isSaving, mayBeSaved);
  useUnloadQuestion(isUnsaved, areKept);
  useEffect(() => (isUnsaved ? unsavedForms.add() : undefined), [isUnsaved]);

  useBeforeLeaving(isUnsaved, question.ask, () => isSaved.current);

  return (leave: () => void = close) => {
    isSaved.current = true;
    question.leave(leave);
  };
};
