/**
 * Ends the text of a message that was changed after it had been sent. The service doesn't tell: for it, a
 * correction and a reaction are both just a newer version. The sign is invisible; without the blank it
 * would belong to a link before it.
 */
const MARK = ' \u2063';

export const asEdited = (text: string) => text && text + MARK;

export const readEdited = (text: string) =>
  text.endsWith(MARK) ? { text: text.slice(0, -MARK.length), isEdited: true } : { text };
