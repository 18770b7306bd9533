import type { MouseEvent } from 'react';

/** A browser gives the keyboard to what is pressed, and on a phone the box would lose it with each message. */
export const keepKeyboard = { onMouseDown: (event: MouseEvent) => event.preventDefault() };
