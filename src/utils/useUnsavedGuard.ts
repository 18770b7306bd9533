import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { askToDiscard } from './askToDiscard';
import { useCloseScreen } from './useCloseScreen';
import { useUnloadQuestion } from './useUnloadQuestion';

/**
 * Asks before a screen is left with entries that aren't saved. Returns the way out without a
 * question, for when they are: back, unless another one is given.
 */
export const useUnsavedGuard = (isUnsaved: boolean, isSaving = false) => {
  const navigation = useNavigation();
  const close = useCloseScreen();
  const isSaved = useRef(false);
  const isOpen = useRef(false);
  /** Takes back the question that waits for an answer. */
  const withdraw = useRef<() => void>(undefined);
  useUnloadQuestion(isUnsaved);

  const endQuestion = () => {
    withdraw.current?.();
    withdraw.current = undefined;
  };

  usePreventRemove(isUnsaved, ({ data }) => {
    const leave = () => navigation.dispatch(data.action);
    if (isSaved.current) return leave();
    if (withdraw.current) return;
    withdraw.current = askToDiscard(
      () => {
        withdraw.current = undefined;
        // The screen may have closed by itself meanwhile, and this would close the next one.
        if (isOpen.current) leave();
      },
      isSaving ? 'common.stillSaving' : 'common.unsaved',
      endQuestion,
    );
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: as long as the screen is there
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
      endQuestion();
    };
  }, []);

  return (leave: () => void = close) => {
    isSaved.current = true;
    endQuestion();
    // Whoever left during the save would otherwise lose the screen that he is on now.
    if (isOpen.current) leave();
  };
};
