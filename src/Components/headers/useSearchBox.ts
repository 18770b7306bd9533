import { useEffect, useEffectEvent, useState } from 'react';
import { useAppSelector } from '../../store/store';
import { searchWords } from '../../utils/searchWords';

const TYPING_PAUSE = 500;

/**
 * The search box of a header: reports the text once typing has paused, and an emptied box at once.
 * The tab bar closes it through the store when the doctor changes the tab.
 */
export const useSearchBox = (onTextChange?: (text: string) => void) => {
  const [isOpen, setIsOpen] = useState(false);
  const [text, setText] = useState('');

  const close = () => {
    setText('');
    setIsOpen(false);
  };

  const closeSignal = useAppSelector((state) => state.SettingReducer.resetHeaderCustom);
  const [seenSignal, setSeenSignal] = useState(closeSignal);
  if (closeSignal !== seenSignal) {
    setSeenSignal(closeSignal);
    close();
  }

  const words = searchWords(text);
  const report = useEffectEvent((found: string) => onTextChange?.(found));
  useEffect(() => {
    if (!words) {
      report('');
      return;
    }
    const timer = setTimeout(() => report(words), TYPING_PAUSE);
    return () => clearTimeout(timer);
  }, [words]);

  return { isOpen, text, setText, open: () => setIsOpen(true), close };
};
