import { honestText } from '../../../utils/honestText';
import { readableScript } from '../../../utils/readableScript';
import { convertHTMLToText, decodeReferences, ELEMENTS } from '../../../utils/text';

/** A run of text with one look */
export type Span = {
  text: string;
  isBold?: boolean;
  isItalic?: boolean;
  /** Taken back by its writer */
  isStruck?: boolean;
  link?: string;
};

const UNSEEN = /<(script|style|head|title|iframe|template)\b[^<>]*>[\s\S]*?(?:<\/\1\s*>|$)/gi;
const COMMENT = /<!--[\s\S]*?(?:-->|$)/g;
const TAG = new RegExp(`<(/?)(${ELEMENTS})(?=[\\s/>])([^<>]*)>`, 'gi');
const HREF = /\bhref\s*=\s*(?:"([^"]*)"|'([^']*)'|(\S+))/i;
const ADDRESS = /((?:https?:\/\/|www\.)\S+)/;

const BLOCK = 'p|div|br|li|[uo]l|t[dhr]|table|blockquote|pre|h[1-6]';
const BLOCKS = new RegExp(`^(${BLOCK})$`, 'i');
const LINE_BREAKS = new RegExp(`(?:</?(?:${BLOCK})(?=[\\s/>])[^<>]*>\\s*)+`, 'gi');

const LIST = /^[uo]l$/i;
const BOLD = /^(b|strong|h[1-6])$/i;
const ITALIC = /^(i|em)$/i;
const STRUCK = /^(s|strike|del)$/i;
const SCRIPT = /^su[bp]$/i;

export const hasTags = (text: string) => text.search(TAG) >= 0;

/** For the clipboard: the words stay as they are written, and the lines apart. */
export const withoutTags = (text: string) =>
  convertHTMLToText(text.replace(LINE_BREAKS, '\n')).trim();

/**
 * The lines of a message that somebody else has written. Only plain formatting and links survive;
 * addresses that aren't links become some when the text has none.
 */
export const parseHtml = (html: string) => {
  const lines: Span[][] = [[]];
  const depth = { bold: 0, italic: 0, struck: 0 };
  /** For each list around the text the number of its next entry, or 0 for one with bullets */
  const lists: number[] = [];
  let link: string | undefined;
  let script: 'sup' | 'sub' | undefined;
  const findsLinks = !html.includes('<a href');

  const addText = (written: string) => {
    const text = script ? readableScript(script, written) : written;
    const look = {
      isBold: depth.bold > 0,
      isItalic: depth.italic > 0,
      isStruck: depth.struck > 0,
    };
    const parts = findsLinks && !link ? text.split(ADDRESS) : [text];
    for (const [index, part] of parts.entries()) {
      const opens = index % 2 ? part : link;
      const shown = opens ? honestText(part, opens) : part;
      if (part) lines.at(-1)?.push({ ...look, text: shown, link: opens });
    }
  };

  const seen = html.replace(COMMENT, '').replace(UNSEEN, '');
  let end = 0;
  for (const tag of seen.matchAll(TAG)) {
    const [whole, slash, name = '', attributes = ''] = tag;
    addText(decodeReferences(seen.slice(end, tag.index)));
    end = tag.index + whole.length;
    const step = slash ? -1 : 1;
    if (BLOCKS.test(name)) lines.push([]);
    if (LIST.test(name) && slash) lists.pop();
    else if (LIST.test(name)) lists.push(name.toLowerCase() === 'ol' ? 1 : 0);
    if (name.toLowerCase() === 'li' && !slash) {
      const number = lists.pop() ?? 0;
      addText(number ? `${number}. ` : '• ');
      lists.push(number && number + 1);
    }
    if (BOLD.test(name)) depth.bold = Math.max(depth.bold + step, 0);
    if (ITALIC.test(name)) depth.italic = Math.max(depth.italic + step, 0);
    if (STRUCK.test(name)) depth.struck = Math.max(depth.struck + step, 0);
    if (SCRIPT.test(name)) script = slash ? undefined : (name.toLowerCase() as 'sup' | 'sub');
    if (name.toLowerCase() === 'a') {
      const [, ...values] = attributes.match(HREF) ?? [];
      link = slash ? undefined : decodeReferences(values.find(Boolean) ?? '') || undefined;
    }
  }
  addText(decodeReferences(seen.slice(end)));
  return lines.filter((spans) => spans.some(({ text }) => text.trim()));
};
