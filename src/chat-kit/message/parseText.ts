import MarkdownIt from 'markdown-it';
import { linkAddress } from '../../utils/linkAddress';
import { struckText } from '../../utils/struckText';

/**
 * Emphasis and links only. Doctors write "> 180 mmHg", "- 5 ml" and "+++": as quotes, lists or rules
 * these would lose the signs that matter.
 */
const parser = new MarkdownIt('zero', { linkify: true }).enable([
  'emphasis',
  'strikethrough',
  'link',
  'linkify',
]);

// "[K](3,5)" is a value and keeps its brackets.
parser.validateLink = (target) => !!linkAddress(target);
// With a blank for "%20" a copied address would break off there.
parser.normalizeLinkText = (address) => address;

/** Made once: a message may have thousands of "www.", and phones take long to make it. */
let site: RegExp | undefined;

parser.linkify.add('www.', {
  validate(text, position, { re }) {
    site ??= new RegExp(`${re.get_url_host_port().source}${re.get_path().source}`, 'iy');
    site.lastIndex = position;
    return site.exec(text)?.[0].length ?? 0;
  },
  normalize: (match) => {
    match.url = `http://${match.url}`;
  },
});

/**
 * Whether asterisks or underscores between these two characters are meant as such: products such as
 * "2*3 ml" and "(140-60)*(70)", and marks such as "(*)" and "*, **".
 */
const isMeant = (before = ' ', after = ' ') =>
  /^([\p{L}\p{N})][\p{L}\p{N}]|\)\(|[\s(/][),:/]|\[\]|"")$/u.test(before + after);

parser.inline.ruler.before('emphasis', 'meant signs', (state, silent) => {
  const { src, pos } = state;
  const sign = src[pos];
  if (sign !== '*' && sign !== '_') return false;
  let end = pos;
  while (src[end] === sign) end += 1;
  // "HA: __/__, mạch: __" is to be filled in, and "*****" parts what stands above and below.
  const isLine = end - pos > (sign === '_' ? 1 : 3);
  if (!isLine && !isMeant(src[pos - 1], src[end])) return false;
  if (!silent) state.pending += src.slice(pos, end);
  state.pos = end;
  return true;
});

// Of "*Sinh hoá:" and, lines below, "Kali 6,8*" neither is emphasis.
parser.inline.ruler2.after('balance_pairs', 'emphasis within a line', ({ delimiters, tokens }) => {
  for (const start of delimiters) {
    const end = delimiters[start.end];
    if (!end || start.marker === '~'.charCodeAt(0)) continue;
    const between = tokens.slice(start.token, end.token);
    if (between.some(({ content }) => content.includes('\n'))) start.end = -1;
  }
  return false;
});

/** A text beyond this length is taken as it is. */
const LONGEST = 10_000;

/**
 * Emphasis within emphasis, likewise: of thousands no browser draws anything, nor the other messages
 * of the conversation.
 */
const DEEPEST = 20;

/** Signs and what stands between them: of more the conversation would stand still. */
const MOST = 1000;

/** What a message is made of, or nothing for one that has to be shown as it is. */
export const parseText = (text: string) => {
  if (text.length > LONGEST) return undefined;
  const tokens = parser.parseInline(text, {})[0]?.children ?? [];
  const isEndless = tokens.length > MOST || tokens.some(({ level }) => level > DEEPEST);
  return isEndless ? undefined : tokens;
};

type Words = { text: string; isStruck?: boolean };

/**
 * The first words of a message, without the signs of emphasis. Of "~~5 ml~~ 10 ml" they still tell
 * which dose counts. `more` stands for what is cut off.
 */
export const beginningOf = (text: string, length = Number.POSITIVE_INFINITY, more = '') => {
  const words: Words[] = [];
  let left = length;
  let struck = 0;
  const tokens = parseText(text) ?? [{ tag: '', nesting: 0, content: text }];
  for (const { tag, nesting, content } of tokens) {
    if (tag === 's') struck += nesting;
    const part = content.slice(0, left);
    if (part) words.push({ text: part, isStruck: struck > 0 });
    if (part.length < content.length) return [...words, { text: more }];
    left -= part.length;
  }
  return words;
};

/** The text of a message without the signs of emphasis; every other sign stays. */
export const plainText = (text: string) => struckText(beginningOf(text));
