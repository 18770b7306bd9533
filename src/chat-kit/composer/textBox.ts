import type { TextInputInstance, TextInputKeyPressEvent } from 'react-native';

/** Whether this key sends the message. On a phone only the button does. */
export const isSendKey = (_event: TextInputKeyPressEvent) => false;

export const setCaret = (box: TextInputInstance | null, caret: number) =>
  box?.setSelection(caret, caret);

/** Phones make the box as high as its text by themselves. */
export const fitHeight = (_box: TextInputInstance | null) => {};
