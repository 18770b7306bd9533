import { LONGEST_TEXT } from '../../src/platform/videoRooms/longestText.ts';

/** Anything else than a text, or an endless one, would end the room on the screens of all others. */
export const asText = (value: unknown) =>
  typeof value === 'string' ? value.slice(0, LONGEST_TEXT) : '';
