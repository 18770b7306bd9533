import { characterEntitiesHtml4 } from 'character-entities-html4';
import { readableScript } from './readableScript';
import { straightText } from './tameText';

const ELEMENTS = [
  'a|abbr|acronym|address|applet|area|article|aside|audio|b|base|bdi|bdo|big|blockquote|body|br',
  'button|canvas|caption|center|cite|code|col|colgroup|data|dd|del|details|dfn|dialog|dir|div|dl|dt',
  'em|embed|fieldset|figcaption|figure|font|footer|form|frame|frameset|h[1-6]|head|header|hgroup|hr',
  'html|i|iframe|img|input|ins|kbd|label|legend|li|link|main|map|mark|marquee|math|menu|meta|meter',
  'nav|nobr|noscript|object|ol|optgroup|option|output|p|param|picture|pre|progress|q|r[bpt]|ruby|s',
  'samp|script|search|section|select|slot|small|source|span|strike|strong|style|sub|summary|sup|svg',
  'table|tbody|td|template|textarea|tfoot|th|thead|time|title|tr|track|tt|u|ul|var|video|wbr|xml',
  '[a-z]\\w*:\\w+',
].join('|');

const BLOCKS = new RegExp(
  `^/?(${[
    'address|article|aside|blockquote|body|br|caption|center|d[dlt]|details|dialog|dir|div|fieldset',
    'figcaption|figure|footer|form|h[1-6r]|header|hgroup|html|legend|li|main|menu|nav|[ou]l|p|pre',
    'search|section|summary|t(able|body|foot|head|[dhr])',
  ].join('|')})$`,
);

const UNSEEN =
  /<!--(-?>|[\s\S]*?(--!?>|$))|<[!?][a-z[][^>]*(>|$)|<(iframe|script|style|template|title)[\s/>][\s\S]*?(<\/\4\s*>|$)/gi;

/** The "<" of "Hb <BT" or "hạch <u phổi" begins no known element with its attributes. */
const SIGNS = new RegExp(
  `<(?:(?!/?(?:${ELEMENTS})(?![^\\s/>])[\\w\\s:/-]*(?:[=>]|$))|(?=[abiqsu](?:\\s+\\w[\\w\\s]*(?:>|$)|\\s*$)))`,
  'gi',
);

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

/** A style that puts words on a line of their own */
export const ownLine =
  /display:\s*(block|flex|grid|list-item|table(?!-c))|float:\s*(left|right)|position:\s*absolute/i;

/** A style that puts the parts of an element side by side */
export const sideBySide = /display:\s*(inline-)?(flex|grid)/i;

/** A style that keeps the line breaks of a text */
export const keptLines = /white-space:\s*pre/i;

/** The texts of HTML, each with the tag behind it ("p", "/p"). Powers are readable. */
export const readHtml = (html: string) => {
  let script: string | undefined;
  let last = '';
  /** The tags that end what others have begun */
  const ends = { script: '', line: '', kept: '', row: '' };
  return Array.from(
    tidy(html).matchAll(/([^<]*)(?:<(\/?[\w:]+)((?:=\s*"[^"<]*"|=\s*'[^'<]*'|=|[^=>]+)*)>?)?/g),
    ([, written = '', name = '', attributes = '']) => {
      const tag = name.toLowerCase();
      const end = `/${tag}`;
      // "<b>14</b><b>5</b>" side by side isn't 145.
      const isNextPart = ends.row && !written && last.startsWith('/') && !tag.startsWith('/');
      const text = script ? readableScript(script, decodeReferences(written)) : written;
      const keepsLines = ends.kept !== '';

      const endsLine = !tag || tag === ends.line || BLOCKS.test(tag) || ownLine.test(attributes);
      const styled = endsLine ? undefined : styledScript(attributes);
      const opened = /^su[bp]$/.test(tag) ? tag : styled;
      if (opened || endsLine || tag === ends.script) script = opened;

      if (opened) ends.script = end;
      if (ownLine.test(attributes)) ends.line = end;
      if (tag === 'pre' || keptLines.test(attributes)) ends.kept = end;
      else if (tag === ends.kept) ends.kept = '';
      if (sideBySide.test(attributes)) ends.row = end;
      else if (tag === ends.row) ends.row = '';
      last = tag;
      return { text: isNextPart ? ' ' : text, tag, endsLine, keepsLines, attributes };
    },
  );
};

const NAMED = new Map(Object.entries({ ...characterEntitiesHtml4, nbsp: ' ', apos: "'" }));

/** What the numbers from 128 on mean to word processors, and so to browsers */
const WINDOWS = '€\u0081‚ƒ„…†‡ˆ‰Š‹Œ\u008dŽ\u008f\u0090‘’“”•–—˜™š›œ\u009džŸ';

/** Decodes HTML character references such as `&amp;`, `&ocirc;` and `&#233;`. */
export const decodeReferences = (text: string) =>
  straightText(
    text
      .replace(/&(\w+);/g, (reference, name: string) => NAMED.get(name) ?? reference)
      .replace(/&#(\d+|x[\da-f]+);/gi, (reference, code: string) => {
        const point = Number(`0${code}`);
        return (
          WINDOWS[point - 128] ?? (point <= 0x10ffff ? String.fromCodePoint(point) : reference)
        );
      }),
  );
