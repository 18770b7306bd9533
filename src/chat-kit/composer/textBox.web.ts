import type { TextInputInstance, TextInputKeyPressEvent } from 'react-native';

const elementOf = (box: TextInputInstance | null) => box as unknown as HTMLTextAreaElement | null;

/** Enter does, where there is a keyboard; together with Shift it breaks the line. */
export const isSendKey = ({ nativeEvent }: TextInputKeyPressEvent) => {
  const { key, shiftKey, isComposing, keyCode } = nativeEvent as unknown as KeyboardEvent;
  // Enter also ends a word that an input method is putting together.
  if (key !== 'Enter' || shiftKey || isComposing || keyCode === 229) return false;
  return !matchMedia('(pointer: coarse)').matches;
};

/** A click beside the box has taken the keyboard from it. */
export const setCaret = (box: TextInputInstance | null, caret: number) => {
  const element = elementOf(box);
  element?.focus();
  element?.setSelectionRange(caret, caret);
};

/** Makes the box as high as its text. */
export const fitHeight = (box: TextInputInstance | null) => {
  const element = elementOf(box);
  if (!element) return;
  element.rows = 1;
  element.style.height = 'auto';
  element.style.height = `${element.scrollHeight}px`;
};
