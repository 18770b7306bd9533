import type { Element, Node, Text } from '@native-html/render';
import { isDomElement, isDomText } from '@native-html/render';
import { honestText } from '../../../utils/honestText';
import { styledScript } from '../../../utils/html';
import { isWebAddress } from '../../../utils/isWebAddress';
import { readableScript } from '../../../utils/readableScript';

/** Of these neither the element nor what stands in it is shown. */
export const ignoredTags = [
  ...['script', 'style', 'iframe', 'object', 'embed', 'applet', 'frameset', 'noscript', 'template'],
  ...['input', 'button', 'select', 'textarea', 'svg', 'math', 'canvas', 'audio', 'video'],
  ...['base', 'col', 'link', 'meta', 'title'],
];

const blocks =
  /^(h[1-6]|table|tbody|thead|tfoot|tr|caption|blockquote|pre|figure|section|article)$/;

export const textOf = (node: Node): string => {
  if (isDomText(node)) return node.data;
  return isDomElement(node) ? node.children.map(textOf).join('') : '';
};

const firstText = (node: Node): Text | undefined => {
  if (isDomText(node)) return node;
  if (!isDomElement(node)) return undefined;
  for (const child of node.children) {
    const found = firstText(child);
    if (found) return found;
  }
  return undefined;
};

const holdsLink = (element: Element): boolean =>
  element.children.some((child) => isDomElement(child) && (child.name === 'a' || holdsLink(child)));

const rewrite = (element: Element, change: (text: string) => string) => {
  const text = firstText(element);
  const written = textOf(element);
  const changed = change(written);
  if (!text || changed === written) return;
  text.data = changed;
  text.parent = element;
  element.children = [text];
};

const writeReadable = (element: Element, kind: 'sup' | 'sub') => {
  // A small reference number that is a link stays as it is: rewriting its text would drop the link.
  if (holdsLink(element)) return;
  rewrite(element, (text) => readableScript(kind, text));
  element.name = 'span';
};

/** The marks of word processors, with ordinary words in them */
const wordMarks = /^(o|st\d):/;

/** Frames around ordinary words. Of several pages in one text only the first would be shown. */
const frames = /^(html|body|colgroup|form)$/;

const isPicture = (address = '') => isWebAddress(address) || /^data:image\//i.test(address);

/** A web page, or an address without a scheme that the screen handles itself */
const isFollowable = (address: string) =>
  isWebAddress(address) || !/^[\s\p{Cc}]*[a-z][a-z\d+.-]*:/iu.test(address);

/** Some editors tell only by a style that a drug is struck out or that a digit is a power. */
const meaningOf = ({ name, attribs }: Element) => {
  if (name !== 'span' && name !== 'font') return name;
  const { style = '' } = attribs;
  return styledScript(style) ?? (/line-through/i.test(style) ? 's' : name);
};

type Taming = { followsAll: boolean; isPlain: boolean };

/**
 * Called by the parser for each element: removes links and pictures that could do harm, and turns
 * superscripts into readable characters.
 */
export const tame =
  ({ followsAll, isPlain }: Taming) =>
  (element: Element) => {
    element.name = meaningOf(element);
    const { name, attribs } = element;
    if (name === 'sup' || name === 'sub') writeReadable(element, name);
    else if (name === 'a') {
      const address = attribs.href ?? '';
      const opens = followsAll ? isFollowable(address) : isWebAddress(address);
      if (!address || !opens) element.name = 'span';
      else rewrite(element, (text) => honestText(text, address));
    } else if (name === 'img') {
      if (isPlain || !isPicture(attribs.src)) element.name = 'span';
    } else if (frames.test(name) || (isPlain && blocks.test(name))) element.name = 'div';
    else if (isPlain && /^t[dh]$/.test(name)) element.name = 'p';
    else if (wordMarks.test(name)) element.name = 'span';
  };
