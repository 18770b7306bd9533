import { useRef } from 'react';
import { useUnloadQuestion } from '../utils/useUnloadQuestion';
import { useBeforeLeaving } from './useBeforeLeaving';
import { useCloseScreen } from './useCloseScreen';
import { useDiscardQuestion } from './useDiscardQuestion';

/**
 * Asks before a screen is left with entries that aren't saved. Returns the way out without a
 * question, for when they are: back, unless another one is given.
 */
export const useUnsavedGuard = (isUnsaved: boolean, isSaving = false) => {
  const close = useCloseScreen();
  const isSaved = useRef(false);
  const question = useDiscardQuestion(isUnsaved && !isSaving);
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
