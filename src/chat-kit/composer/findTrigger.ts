export type Trigger = {
  type: 'mention' | 'command' | 'emoji';
  query: string;
  /** Where the character stands that began it. What is chosen replaces the text from there on. */
  start: number;
};

/** Names and emoji may have one blank within. */
const isToken = (text: string) => text.split(/\s/).length <= 2;

/** What the doctor is about to name, by the text up to the caret. */
export const findTrigger = (text: string, caret: number): Trigger | undefined => {
  const before = text.slice(0, caret);
  if (before === '' || /\s$/.test(before)) return undefined;
  if (text.startsWith('/') && !text.includes(' '))
    return { type: 'command', query: text.slice(1).trim(), start: 0 };

  const mention = before.lastIndexOf('@');
  if (mention >= 0 && isToken(before.slice(mention + 1)))
    return { type: 'mention', query: before.slice(mention + 1), start: mention };

  const emoji = before.lastIndexOf(':');
  const name = before.slice(emoji + 1);
  return emoji >= 0 && isToken(name) && /^[\p{L}\d_]{2}/u.test(name)
    ? { type: 'emoji', query: name, start: emoji }
    : undefined;
};

/** Puts what was chosen in the place of what was typed, and tells where to go on. */
export const replaceToken = (text: string, caret: number, { start }: Trigger, chosen: string) => {
  const before = `${text.slice(0, start)}${chosen} `;
  return { text: before + text.slice(caret).replace(/^ /, ''), caret: before.length };
};
