import type { TextInputInstance } from 'react-native';

export const setCaret = (box: TextInputInstance | null, caret: number) =>
  box?.setSelection(caret, caret);

/** Phones tell the caret by themselves, with each letter. */
export const caretOf = (_box: TextInputInstance | null): { caret?: number } => ({});

/** A phone's keyboard stays with the box. */
export const goOnWriting = (_box: TextInputInstance | null) => {};

/** Phones make the box as high as its text by themselves. */
export const fitHeight = (_box: TextInputInstance | null) => {};
