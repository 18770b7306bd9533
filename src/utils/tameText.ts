/** Signs that turn the writing direction */
const TURNS = /[\u061c\u070f\u200e\u200f\u202a-\u202e\u2066-\u2069]/g;

/**
 * Letters and marks that are written from right to left. They turn the numbers behind them, too, and as the
 * first letter of a text all of it.
 */
const LEFTWARD =
  /[\u0590-\u08ff\ufb1d-\ufdff\ufe70-\ufefc\u{10800}-\u{10fff}\u{1e800}-\u{1efff}]+/gu;

/** Accents on one letter. Beyond the first few they would be drawn across the lines above or below. */
const ACCENTS = /(\p{M}{4})\p{M}+/gu;

/** Nearly all texts have only these letters: they need no closer look. */
const PLAIN = /^[\t\n\r -~\xa0-\u02ff\u1e00-\u1eff\u2010-\u2027]*$/;

/**
 * The text as it is read from left to right, within its own lines. Otherwise a dose of "1 - 0 - 2"
 * could be made to read "2 - 0 - 1", and a program to look like a document.
 */
export const straightText = (text: string) =>
  PLAIN.test(text)
    ? text
    : text.replace(TURNS, '').replace(LEFTWARD, '\u200e$&\u200e').replace(ACCENTS, '$1');

const LINE_END = /\r\n|[\n\v\f\r\u0085\u2028\u2029]/;
const EMPTY = /^[\s\p{Default_Ignorable_Code_Point}]*$/u;

export const isEmptyLine = (text: string) => EMPTY.test(text);

/** In a row: of thousands nobody would get to what stands below. */
export const MOST_EMPTY_LINES = 5;

/** More than a long report has: changing it must not cost its lines. */
const MOST_LINES = 1000;

/**
 * A text from outside as screens can show it: straight, with few empty lines in a row, and all that goes
 * on after the last line in that one.
 */
export const tameText = (text: string, mostLines = MOST_LINES) => {
  const straight = straightText(text);
  const lines = straight.split(LINE_END);
  let empty = 0;
  const kept = lines.filter((line) => {
    empty = isEmptyLine(line) ? empty + 1 : 0;
    return empty <= MOST_EMPTY_LINES;
  });
  if (kept.length === lines.length && lines.length <= mostLines) return straight;
  const before = (index: number) => (index < mostLines ? '\n' : ' ');
  return kept.map((line, index) => (index ? before(index) : '') + line).join('');
};
