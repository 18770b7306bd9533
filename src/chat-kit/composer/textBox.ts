import type { TextInputInstance } from 'react-native';

export const setCaret = (box: TextInputInstance | null, caret: number) =>
  box?.setSelection(caret, caret);

/** Phones tell the caret by themselves, with each letter. */
export const caretOf = (_box: TextInputInstance | null): { caret?: number } => ({});

/** Phones make the box as high as its text by themselves. */
export const fitHeight = (_box: TextInputInstance | null) => {};
