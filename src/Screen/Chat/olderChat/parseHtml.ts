import { decodeReferences, readHtml } from '../../../utils/html';
import { struckText } from '../../../utils/struckText';
import { convertHTMLToText, undecoded } from '../../../utils/text';

/** A run of text with one look */
export type Span = {
  text: string;
  isBold?: boolean;
  isItalic?: boolean;
  /** Taken back by its writer */
  isStruck?: boolean;
  link?: string;
};

const HREF = /\bhref\s*=\s*(?:"([^"]*)"|'([^']*)'|(\S+))/i;
const ADDRESS = /((?:https?:\/\/|www\.)\S+)/;

export const hasTags = (text: string) => convertHTMLToText(text) !== text;

const wordsOf = (lines: Span[][]) => lines.map(struckText).join('\n');

/** For the clipboard: the words stay as they are written, and the lines apart. */
export const withoutTags = (html: string) => wordsOf(parseHtml(undecoded(html))).trim();

/** Runs of text in a message: of more only the words are shown, or the conversation would stand still. */
const MOST = 1000;

/**
 * The lines of a message that somebody else has written. Only plain formatting and links survive;
 * addresses that aren't links become some when the text has none.
 */
export const parseHtml = (html: string) => {
  const lines: Span[][] = [[]];
  /** How many elements of each name stand around the text */
  const depth: Record<string, number> = {};
  const isIn = (...names: string[]) => names.some((name) => depth[name]);
  /** For each list around the text the number of its next entry, or 0 for one with bullets */
  const lists: number[] = [];
  const findsLinks = !html.includes('<a href');

  /** The one around the text */
  let link: string | undefined;

  const addText = (text: string) => {
    const look = {
      isBold: isIn('b', 'strong', 'h1', 'h2', 'h3', 'h4', 'h5', 'h6'),
      isItalic: isIn('i', 'em'),
      isStruck: isIn('s', 'strike', 'del'),
    };
    const parts = findsLinks && !link ? text.split(ADDRESS) : [text];
    for (const [index, part] of parts.entries()) {
      if (!part) continue;
      lines.at(-1)?.push({ ...look, text: part, link: index % 2 ? part : link });
    }
  };

  for (const { text, tag, endsLine, attributes } of readHtml(html)) {
    addText(decodeReferences(text));
    if (endsLine) lines.push([]);
    const name = tag.replace('/', '');
    depth[name] = Math.max((depth[name] ?? 0) + (tag === name ? 1 : -1), 0);
    if (tag === 'ol') lists.push(1);
    if (tag === 'ul') lists.push(0);
    if (tag === '/ol' || tag === '/ul') lists.pop();
    if (tag === 'li') {
      const number = lists.pop() ?? 0;
      addText(number ? `${number}. ` : '• ');
      lists.push(number && number + 1);
    }
    if (name === 'a') {
      const [, ...values] = attributes.match(HREF) ?? [];
      link = decodeReferences(values.find(Boolean) ?? '') || undefined;
    }
  }
  const written = lines.filter((spans) => spans.some(({ text }) => text.trim()));
  return written.flat().length > MOST ? [[{ text: wordsOf(written) }]] : written;
};
