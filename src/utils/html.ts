import { characterEntitiesHtml4 } from 'character-entities-html4';
import { readableScript } from './readableScript';

const ELEMENTS = [
  'a|abbr|acronym|address|applet|area|article|aside|audio|b|base|bdi|bdo|big|blockquote|body|br',
  'button|canvas|caption|center|cite|code|col|colgroup|dd|del|details|dfn|dialog|dir|div|dl|dt|em',
  'embed|fieldset|figcaption|figure|font|footer|form|frame|frameset|h[1-6]|head|header|hr|html|i',
  'iframe|img|input|ins|kbd|label|legend|li|link|main|map|mark|math|menu|meta|meter|nav|nobr',
  'noscript|object|ol|optgroup|option|output|p|param|picture|pre|progress|q|s|samp|script|section',
  'select|small|source|span|strike|strong|style|sub|summary|sup|svg|table|tbody|td|template',
  'textarea|tfoot|th|thead|time|title|tr|track|tt|u|ul|var|video|wbr|[a-z]\\w*:\\w+',
].join('|');

const BLOCKS =
  /^\/?(article|blockquote|br|caption|center|d[dlt]|div|h[1-6r]|li|[ou]l|p|pre|section|t[dhr]|table)$/;

const UNSEEN =
  /<!--[\s\S]*?(-->|$)|<[!?][a-z[][^>]*(>|$)|<(iframe|script|style|template|title)[\s/>][\s\S]*?(<\/\3\s*>|$)/gi;

/** The "<" of "Hb <BT" or "hạch <u phổi" begins no known element with its attributes. */
const SIGNS = new RegExp(`<(?!/?(?:${ELEMENTS})(?![^\\s/>])[\\w\\s:/-]*(?:[=>]|$))`, 'gi');

/** HTML of which everything is seen, and in which each "<" begins a tag */
const tidy = (html: string) => html.replace(UNSEEN, '').replace(SIGNS, '&lt;');

/** The same, with the line breaks of a text that was typed without any tags */
export const withLines = (html: string) => {
  const text = tidy(html);
  return text.includes('<') ? text : text.trim().replace(/\r?\n/g, '<br>');
};

/** Some editors tell only by a style that the 9 of 10⁹ is a power. */
export const styledScript = (style: string) =>
  style.match(/vertical-align:\s*(sup|sub)/i)?.[1]?.toLowerCase();

/** The texts of HTML, each with the tag behind it ("p", "/p"). Powers are readable. */
export const readHtml = (html: string) => {
  let script: string | undefined;
  let scriptEnd = '';
  return Array.from(
    tidy(html).matchAll(/([^<]*)(?:<(\/?[\w:]+)([^>]*)>?)?/g),
    ([, written = '', name = '', attributes = '']) => {
      const tag = name.toLowerCase();
      const text = script ? readableScript(script, decodeReferences(written)) : written;
      const endsLine = !tag || BLOCKS.test(tag);
      const opened = /^su[bp]$/.test(tag) ? tag : styledScript(attributes);
      if (opened || endsLine || tag === scriptEnd) script = opened;
      if (opened) scriptEnd = `/${tag}`;
      return { text, tag, endsLine, attributes };
    },
  );
};

const NAMED = new Map(Object.entries({ ...characterEntitiesHtml4, nbsp: ' ', apos: "'" }));

/** Decodes HTML character references such as `&amp;`, `&ocirc;` and `&#233;`. */
export const decodeReferences = (text: string) =>
  text
    .replace(/&(\w+);/g, (reference, name: string) => NAMED.get(name) ?? reference)
    .replace(/&#(\d+|x[\da-f]+);/gi, (reference, code: string) => {
      const point = Number(`0${code}`);
      return point <= 0x10ffff ? String.fromCodePoint(point) : reference;
    });
