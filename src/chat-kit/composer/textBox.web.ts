import type { TextInputInstance } from 'react-native';

const elementOf = (box: TextInputInstance | null) => box as unknown as HTMLTextAreaElement | null;

/** A click beside the box has taken the keyboard from it. */
export const setCaret = (box: TextInputInstance | null, caret: number) => {
  const element = elementOf(box);
  element?.focus();
  element?.setSelectionRange(caret, caret);
};

/**
 * Makes the box as high as its text. What is around it keeps its height while it is measured: else
 * the messages would get room for a moment, and the newest one would end behind the box.
 */
export const fitHeight = (box: TextInputInstance | null) => {
  const element = elementOf(box);
  const frame = element?.parentElement;
  if (!element || !frame) return;
  const { minHeight } = frame.style;
  frame.style.minHeight = `${frame.offsetHeight}px`;
  element.rows = 1;
  element.style.height = 'auto';
  element.style.height = `${element.scrollHeight}px`;
  frame.style.minHeight = minHeight;
};
