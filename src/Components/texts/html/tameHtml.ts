import type { Document, Node } from '@native-html/render';
import {
  defaultHTMLElementModels,
  Element,
  isDomElement,
  isDomText,
  Text,
} from '@native-html/render';
import { keptLines, ownLine, sideBySide, styledScript } from '../../../utils/html';
import { isLoadable } from '../../../utils/isLoadable';
import { isWebAddress } from '../../../utils/isWebAddress';
import { readableScript } from '../../../utils/readableScript';
import { isEmptyLine, MOST_EMPTY_LINES, straightText } from '../../../utils/tameText';

/** Of these neither the element nor what stands in it is shown. */
export const ignoredTags = [
  ...['script', 'style', 'iframe', 'object', 'embed', 'applet', 'frameset', 'noscript', 'template'],
  ...['input', 'button', 'select', 'textarea', 'svg', 'math', 'canvas', 'audio', 'video'],
  ...['base', 'col', 'link', 'meta', 'title', 'wbr'],
];

const blocks =
  /^(h[1-6]|table|tbody|thead|tfoot|tr|caption|blockquote|pre|figure|section|article)$/;

const textsOf = (node: Node): Text[] => {
  if (isDomText(node)) return [node];
  return isDomElement(node) ? node.children.flatMap(textsOf) : [];
};

export const textOf = (node: Node) =>
  textsOf(node).reduce((written, { data }) => written + data, '');

/**
 * Some editors join all words by blanks at which no line may end: it would end within a word or a
 * number instead. Those within a number stay. No sign turns the writing direction.
 */
export const freeLines = (document: Document) => {
  for (const text of document.children.flatMap(textsOf))
    text.data = straightText(text.data).replace(
      /(?<=[^\s\d])\xa0(?=\S)|(?<=\d)\xa0(?=[^\s\d])/g,
      ' ',
    );
};

const holdsLink = (element: Element): boolean =>
  element.children.some((child) => isDomElement(child) && (child.name === 'a' || holdsLink(child)));

const writeReadable = (element: Element, kind: 'sup' | 'sub') => {
  // A small reference number that is a link stays as it is.
  if (holdsLink(element)) return;
  for (const text of textsOf(element)) text.data = readableScript(kind, text.data);
  element.name = 'span';
};

/** In place of a picture that can't be shown */
const linkTo = (picture: Element, address: string) => {
  picture.name = 'a';
  picture.attribs = { href: address, title: address };
  const text = new Text(address);
  text.parent = picture;
  picture.children = [text];
};

/** Frames around ordinary words. Of several pages in one text only the first would be shown. */
const frames =
  /^(html|head|body|colgroup|form|center|details|dialog|fieldset|legend|summary|search)$/;

/** The renderer leaves out what it doesn't know, with all its words. */
const models = new Map(
  Object.entries<{ contentModel: string }>(defaultHTMLElementModels).map(
    ([name, { contentModel }]) => [name, contentModel],
  ),
).set('caption', 'block');

export const isBlock = (name: string) => frames.test(name) || models.get(name) === 'block';

/** Words that stand apart without a blank between them must not run together. */
const standApart = (element: Element) => {
  if (element.name === 'br' || isBlock(element.name)) return;
  element.children = [new Element('div', {}, element.children)];
};

const isPicture = (address = ''): address is string =>
  isWebAddress(address) || /^data:image\//i.test(address);

/** A web page, or an address without a scheme that the screen handles itself */
const isFollowable = (address: string) =>
  isWebAddress(address) || !/^[\s\p{Cc}]*[a-z][a-z\d+.-]*:/iu.test(address);

/** Some editors tell only by a style that a drug is struck out or that a digit is a power. */
const meaningOf = ({ name, attribs: { style = '' } }: Element) => {
  if (isBlock(name) || /^(a|br|su[bp])$/.test(name)) return name;
  return styledScript(style) ?? (/line-through/i.test(style) ? 's' : name);
};

const numbering: Record<string, string> = {
  a: 'lower-alpha',
  A: 'upper-alpha',
  i: 'lower-roman',
  I: 'upper-roman',
};

/** Of the writer's own looks only kept line breaks and the kind of numbers stay. */
const styleOf = ({ name, attribs: { style = '', type = '' } }: Element) => {
  if (name === 'ul') return 'list-style-type:disc';
  if (name === 'ol') {
    const written = style.match(/(lower|upper)-(alpha|roman)/)?.[0];
    return `list-style-type:${written ?? numbering[type] ?? 'decimal'}`;
  }
  return keptLines.test(style) ? 'white-space:pre' : '';
};

/** The renderer numbers all that stands in a list: what stands between two entries joins the first. */
const gatherEntries = (list: Element) => {
  let entry: Element | undefined;
  let rest: Element | undefined;
  list.children = list.children.filter((child) => {
    if (isDomElement(child) && child.name === 'li') {
      entry = child;
      rest = undefined;
      return true;
    }
    if (!entry || (!rest && isDomText(child) && !child.data.trim())) return true;
    if (!rest) {
      rest = new Element('div', {});
      entry.children.push(rest);
    }
    rest.children.push(child);
    return false;
  });
  // Without any entry it only moves to the right what stands in it.
  if (!entry) list.name = 'blockquote';
};

/** Elements within each other; pages have a few dozen. Drawing thousands would end the whole app. */
const DEEPEST = 100;

/** Only the parser knows how deep an element lies: it closes some by itself, and not always. */
const isTooDeep = (element: Element) => {
  let depth = 0;
  for (let node: Node | null = element; node && isDomElement(node); node = node.parent) depth += 1;
  return depth > DEEPEST;
};

/** Takes a line break away again if as many empty lines as there may be stand right before it. */
const endGap = ({ prev, parent }: Element) => {
  const breaks: Element[] = [];
  for (let node = prev; node && breaks.length <= MOST_EMPTY_LINES; node = node.prev) {
    if (isDomElement(node) && node.name === 'br') breaks.push(node);
    else if (!isDomText(node) || !isEmptyLine(node.data)) return;
  }
  const [last] = breaks;
  if (last && parent && breaks.length > MOST_EMPTY_LINES)
    parent.children.splice(parent.children.lastIndexOf(last) + 1);
};

type Taming = { followsAll: boolean; isPlain: boolean; isOfColleague: boolean };

const tameLink = (link: Element, { followsAll }: Taming) => {
  const address = link.attribs.href ?? '';
  const isOpen = followsAll ? isFollowable(address) : isWebAddress(address);
  if (!address || !isOpen) link.name = 'span';
  link.attribs.title = textOf(link);
};

const tamePicture = (picture: Element, { isPlain, isOfColleague }: Taming) => {
  const { attribs } = picture;
  if (isPlain) picture.name = 'br';
  else if (!(isOfColleague ? isWebAddress : isPicture)(attribs.src)) attribs.src = 'data:,';
  else if (isOfColleague && !isLoadable(attribs.src)) linkTo(picture, attribs.src);
};

/** What the renderer would leave out or draw otherwise */
const drawnName = (name: string, isPlain: boolean) => {
  if (frames.test(name) || (isPlain && blocks.test(name))) return 'div';
  if (isPlain && /^t[dh]$/.test(name)) return 'p';
  const isKnown = name !== 'picture' && (models.get(name) ?? 'none') !== 'none';
  return isKnown ? name : 'span';
};

/**
 * Called by the parser for each element: removes links and pictures that could do harm, and turns
 * superscripts into readable characters.
 */
export const tame = (taming: Taming) => (element: Element) => {
  // At a torn end the parser closes the document itself.
  if (!isDomElement(element)) return;
  // Its words are shown without any looks instead.
  if (isTooDeep(element)) throw new Error('Too many elements within each other');
  element.name = meaningOf(element);
  const { name, attribs } = element;
  const { style = '' } = attribs;
  if (sideBySide.test(style)) element.children.filter(isDomElement).forEach(standApart);
  if (ownLine.test(style)) standApart(element);
  attribs.style = styleOf(element);
  if (name === 'br') endGap(element);
  else if (name === 'sup' || name === 'sub') writeReadable(element, name);
  else if (name === 'a') tameLink(element, taming);
  else if (name === 'img') tamePicture(element, taming);
  else if (name === 'ol' || name === 'ul') gatherEntries(element);
  else element.name = drawnName(name, taming.isPlain);
};
