import { characterEntitiesHtml4 } from 'character-entities-html4';
import stripMarkdown from 'remove-markdown';
import { readableScript } from './readableScript';

export const isEmpty = (value: unknown) =>
  value === undefined ||
  value === null ||
  ((typeof value === 'string' || Array.isArray(value)) && value.length === 0);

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

/** Tags are told by these names: the "<" of "Hb <BT" begins none. */
export const ELEMENTS = [
  'a|abbr|acronym|address|applet|area|article|aside|audio|b|base|bdi|bdo|big|blockquote|body|br',
  'button|canvas|caption|center|cite|code|col|colgroup|dd|del|details|dfn|dialog|dir|div|dl|dt|em',
  'embed|fieldset|figcaption|figure|font|footer|form|frame|frameset|h[1-6]|head|header|hr|html|i',
  'iframe|img|input|ins|kbd|label|legend|li|link|main|map|mark|math|menu|meta|meter|nav|nobr',
  'noscript|object|ol|optgroup|option|output|p|param|picture|pre|progress|q|s|samp|script|section',
  'select|small|source|span|strike|strong|style|sub|summary|sup|svg|table|tbody|td|template',
  'textarea|tfoot|th|thead|time|title|tr|track|tt|u|ul|var|video|wbr',
  // Those of word processors
  '[a-z]\\w*:\\w+',
].join('|');

const TAGS = new RegExp(`<(?:[!?]|/?(?:${ELEMENTS})(?=[\\s/>]))[^>]*>`, 'gi');
const SIGNS = new RegExp(`<(?![!?]|/?(?:${ELEMENTS})(?:[\\s/>]|$))`, 'gi');

/** Writes the "<" of "Hb <BT" or "<LOD" so that it isn't read as a tag, which would hide the rest. */
export const withSigns = (html: string) => html.replace(SIGNS, '&lt;');

const SCRIPTS = /<(sup|sub)\b[^>]*>([\s\S]*?)<\/\1\s*>/gi;

const withReadableScripts = (html: string): string =>
  html.replace(SCRIPTS, (_, kind: string, script: string) =>
    escapeHTML(readableScript(kind.toLowerCase() as 'sup' | 'sub', stringToHTML(script))),
  );

/** A text pasted from another program brings that program's notes and styles along. */
const UNSEEN = /<!--[\s\S]*?(-->|$)|<(script|style)\b[\s\S]*?(<\/\2\s*>|$)/gi;

/** Removes the tags, but keeps the "<" in values like "< 5" or "<LOD". */
export const convertHTMLToText = (html?: string | null) =>
  withReadableScripts((html ?? '').replace(UNSEEN, '')).replace(TAGS, '');

const NAMED = new Map(Object.entries({ ...characterEntitiesHtml4, nbsp: ' ', apos: "'" }));

/** Decodes HTML character references such as `&amp;`, `&ocirc;` and `&#233;`. */
export const decodeReferences = (text: string) =>
  text
    .replace(/&(\w+);/g, (reference, name: string) => NAMED.get(name) ?? reference)
    .replace(/&#(\d+|x[\da-f]+);/gi, (reference, code: string) => {
      const point = Number(`0${code}`);
      return point <= 0x10ffff ? String.fromCodePoint(point) : reference;
    });

/**
 * In spite of its name, turns HTML into plain text, with character references such as `&amp;`
 * decoded.
 */
export const stringToHTML = (html?: string | null) => decodeReferences(convertHTMLToText(html));

/** HTML that keeps the signs and line breaks of a text typed without any tags */
export const withLines = (html: string) => {
  const text = withSigns(html);
  return text.includes('<') ? text : text.trim().replace(/\r?\n/g, '<br>');
};

const CELL_ENDS = /<\/t[dh]\s*>/gi;
const LINE_ENDS = /(<br\s*\/?>|<\/(p|div|li|h[1-6]|blockquote|pre|tr)\s*>)\s*/gi;
/** Editors leave the first line bare: "5<div>10</div>". */
const LINE_STARTS = /<(p|div|li|h[1-6]|blockquote|pre|tr)(?=[\s>])/gi;

/** A line that starts (`\f`) where another has just ended needs no second break. */
const breaksOf = (gap: string) => (/[\n\f]/.test(gap) ? gap.replace(/[ \f]/g, '') || '\n' : gap);

/** Plain text of an HTML text that keeps its lines; cells of a table don't run into each other. */
export const htmlToLines = (html: string) => {
  const oneLine = withLines(html)
    .replace(/\s*\n\s*/g, ' ')
    .replace(CELL_ENDS, ' ');
  const lines = stringToHTML(oneLine.replace(LINE_ENDS, '\n').replace(LINE_STARTS, '\f$&'));
  return lines.replace(/[ \n\f]+/g, breaksOf).trim();
};

/**
 * A text with signs, like "FT4 < bình thường", isn't HTML. One that has lost its tags, like
 * "Suy tim&nbsp;", still is.
 */
export const isHtml = (text: string) => text.search(TAGS) >= 0 || decodeReferences(text) !== text;

/** Plain text that keeps its lines, of a text that may be HTML */
export const plainTextOf = (text?: string | null) =>
  text && isHtml(text) ? htmlToLines(text) : (text ?? '');

const escapeHTML = (text: string) =>
  text
    .replaceAll('&', '&amp;')
    .replaceAll('<', '&lt;')
    .replaceAll('>', '&gt;')
    .replaceAll('"', '&quot;');

/** The text with its web addresses as HTML links, for an HTML view. */
export const urlify = (text: string) =>
  text.replace(/(?:https?:\/\/|www\.)\S+/g, (address) => {
    const target = address.startsWith('www.') ? `http://${address}` : address;
    return `<a href="${escapeHTML(target)}" target="_blank">${escapeHTML(address)}</a>`;
  });

export const removemarkdown = (markdown?: string | null) => stripMarkdown(markdown ?? '');
