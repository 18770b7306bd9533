/**
 * Ends the text of a message that was changed after it had been sent, for services that don't tell
 * (`edited_at`): for them, a correction and a reaction are both just a newer version. It is an
 * invisible sign, so that older versions of the app show nothing odd; without the blank it would
 * belong to a link before it.
 */
const MARK = ' \u2063';

export const asEdited = (text: string) => text && text + MARK;

export const readEdited = (text: string) =>
  text.endsWith(MARK) ? { text: text.slice(0, -MARK.length), isEdited: true } : { text };
