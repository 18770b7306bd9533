import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { askToDiscard } from './askToDiscard';
import { useUnloadQuestion } from './useUnloadQuestion';

/**
 * Asks before a screen is left with entries that aren't saved. Returns the way out without a
 * question, for when they are: back, unless another one is given.
 */
export const useUnsavedGuard = (isUnsaved: boolean, isSaving = false) => {
  const navigation = useNavigation();
  const isSaved = useRef(false);
  const isOpen = useRef(false);
  useUnloadQuestion(isUnsaved);

  usePreventRemove(isUnsaved, ({ data }) => {
    const leave = () => navigation.dispatch(data.action);
    if (isSaved.current) leave();
    else askToDiscard(leave, isSaving ? 'common.stillSaving' : 'common.unsaved');
  });

  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  return (leave: () => void = navigation.goBack) => {
    isSaved.current = true;
    // Whoever left during the save would otherwise lose the screen that he is on now.
    if (isOpen.current) leave();
  };
};
