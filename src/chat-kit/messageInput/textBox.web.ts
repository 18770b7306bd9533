import type { TextInputInstance } from 'react-native';

const elementOf = (box: TextInputInstance | null) => box as unknown as HTMLTextAreaElement | null;

/** A click beside the field has taken its focus. */
export const setCaret = (box: TextInputInstance | null, caret: number) => {
  const element = elementOf(box);
  element?.focus();
  element?.setSelectionRange(caret, caret);
};

/** A browser tells where the caret is only when the key is let go, and suggestions come before. */
export const caretOf = (box: TextInputInstance | null) => ({
  caret: elementOf(box)?.selectionEnd ?? 0,
});

/** Whoever has pressed "Send" with a key would be left on a button that is dead now. */
export const goOnWriting = (box: TextInputInstance | null) => {
  if (document.activeElement?.matches('button:focus-visible')) elementOf(box)?.focus();
};

/**
 * Makes the field as high as its text. Its surroundings keep their height during the measurement;
 * otherwise the message list would grow for a moment and scroll.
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
