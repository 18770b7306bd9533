import { decodeReferences, readHtml, withLines } from './html';

/** JSON kept in a text field; nothing when it doesn't parse. */
export const JsonString = <Value = unknown>(text?: string | null): Value | undefined => {
  try {
    return JSON.parse(text ?? '') ?? undefined;
  } catch {
    return undefined;
  }
};

/** First letter large, the rest small: the date library gives weekdays in small letters. */
export const nomralizeString = (text?: string | null) =>
  text ? text.charAt(0).toUpperCase() + text.slice(1).toLowerCase() : '';

/** Each word begins with a large letter; the rest stays. */
export const capitalised = (text: string) =>
  text.replace(/(^|\s)\S/g, (beginning) => beginning.toUpperCase());

/**
 * In spite of its name, turns HTML into plain text, with character references such as `&amp;`
 * decoded.
 */
export const stringToHTML = (html?: string | null) =>
  decodeReferences(readHtml(html ?? '').reduce((words, { text }) => words + text, ''));

/** Keeps references as they are written when the text is decoded. */
export const undecoded = (html?: string | null) => (html ?? '').replaceAll('&', '&#38;');

/** Removes the tags, but keeps the "<" in values like "< 5" or "<LOD". */
export const convertHTMLToText = (html?: string | null) => stringToHTML(undecoded(html));

/**
 * A text with signs, like "FT4 < bình thường", isn't HTML. One that has lost its tags, like
 * "Suy tim&nbsp;", still is.
 */
export const isHtml = (text: string) => stringToHTML(text) !== text;

/** Plain text of a text that may be HTML, with its lines; cells of a table stand side by side. */
export const plainTextOf = (written?: string | null) => {
  if (!written || !isHtml(written)) return written?.trim() ?? '';
  const lines: string[] = [];
  let line = '';
  for (const { text, tag, endsLine, keepsLines } of readHtml(withLines(written))) {
    line += keepsLines ? text : text.replace(/[ \t\r\n]+/g, ' ');
    if (/^(\/?t[dh]|img)$/.test(tag)) line += ' ';
    else if (endsLine) {
      const words = line.replace(/ +/g, ' ').trim();
      if (words || tag === 'br') lines.push(decodeReferences(words).trim());
      line = '';
    }
  }
  return lines.join('\n').trim();
};
