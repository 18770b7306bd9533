/** In signs: all in the room have to draw it at once. */
export const LONGEST_TEXT = 5000;
