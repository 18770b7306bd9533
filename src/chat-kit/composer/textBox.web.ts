import type { TextInputInstance } from 'react-native';

const elementOf = (box: TextInputInstance | null) => box as unknown as HTMLTextAreaElement | null;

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
