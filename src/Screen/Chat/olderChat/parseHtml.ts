import { decodeReferences, readHtml } from '../../../utils/html';
import { honestAddress, linkText, targetOf } from '../../../utils/linkText';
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

/** With what stands in it, some of it perhaps bold */
type Link = { address: string; named: Span[] };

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
  let link: Link | undefined;

  const addText = (text: string) => {
    const look = {
      isBold: isIn('b', 'strong', 'h1', 'h2', 'h3', 'h4', 'h5', 'h6'),
      isItalic: isIn('i', 'em'),
      isStruck: isIn('s', 'strike', 'del'),
    };
    const parts = findsLinks && !link ? text.split(ADDRESS) : [text];
    for (const [index, part] of parts.entries()) {
      if (!part) continue;
      const found = index % 2 ? part : undefined;
      const span = {
        ...look,
        text: found ? honestAddress(found) : part,
        link: found ?? link?.address,
      };
      lines.at(-1)?.push(span);
      link?.named.push(span);
    }
  };

  const endLink = () => {
    if (!link) return;
    const { address, named } = link;
    link = undefined;
    const text = linkText(named.map((span) => span.text).join(''), address);
    if (text) {
      for (const [index, span] of named.entries()) span.text = index === 0 ? text : '';
      return;
    }
    for (const span of named) span.link = undefined;
    addText(' (');
    lines.at(-1)?.push({ text: targetOf(address), link: address });
    addText(')');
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
      endLink();
      const [, ...values] = attributes.match(HREF) ?? [];
      const address = decodeReferences(values.find(Boolean) ?? '');
      link = address ? { address, named: [] } : undefined;
    }
  }
  endLink();
  const written = lines.filter((spans) => spans.some(({ text }) => text.trim()));
  return written.flat().length > MOST ? [[{ text: wordsOf(written) }]] : written;
};
