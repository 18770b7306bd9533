import { useRef } from 'react';
import { useUnloadQuestion } from '../utils/useUnloadQuestion';
import { useBeforeLeaving } from './useBeforeLeaving';
import { useCloseScreen } from './useCloseScreen';
import { useDiscardQuestion } from './useDiscardQuestion';

/**
 * Asks before the doctor leaves a screen with unsaved entries. Returns a function that leaves
 * without asking, to be called after a successful save; it goes back unless given another way.
 */
export const useUnsavedGuard = (isUnsaved: boolean, isSaving = false, mayBeSaved = false) => {
  const close = useCloseScreen();
  const isSaved = useRef(false);
  const question = useDiscardQuestion(isUnsaved && !isSaving, mayBeSaved);
  useUnloadQuestion(isUnsaved);

  useBeforeLeaving(isUnsaved, (leave) => {
    if (isSaved.current) leave();
    else question.ask(leave);
  });

  return (leave: () => void = close) => {
    isSaved.current = true;
    question.leave(leave);
  };
};
