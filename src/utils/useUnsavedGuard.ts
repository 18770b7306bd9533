import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useText } from '../i18n/useText';
import { alert } from './alert';
import { useUnloadQuestion } from './useUnloadQuestion';

/**
 * Asks before a screen is left with entries that aren't saved. Returns the way out without a
 * question, for when they are.
 */
export const useUnsavedGuard = (isUnsaved: boolean) => {
  const t = useText();
  const navigation = useNavigation();
  const isSaved = useRef(false);
  const isOpen = useRef(false);
  useUnloadQuestion(isUnsaved);

  usePreventRemove(isUnsaved, ({ data }) => {
    const leave = () => navigation.dispatch(data.action);
    if (isSaved.current) leave();
    else {
      alert(t('common.alert'), t('common.unsaved'), [
        { text: t('common.stay'), style: 'cancel' },
        { text: t('common.discard'), style: 'destructive', onPress: leave },
      ]);
    }
  });

  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  return () => {
    isSaved.current = true;
    // Whoever left during the save would otherwise lose the screen that he is on now.
    if (isOpen.current) navigation.goBack();
  };
};
