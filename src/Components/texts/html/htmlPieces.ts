import { type Document, Element, isDomElement, isDomText, type Node } from '@native-html/render';
import { createContext } from 'react';
import { isBlock, textOf } from './tameHtml';

/** In letters: what is drawn without the doctor noticing a pause */
const PIECE = 6000;
/** As many letters cost what one element does. */
const ELEMENT = 40;
/** A line ends early only where it is longer than anybody writes. */
const LINE = 5 * PIECE;
/** Likewise, a table becomes several, each with columns of its own. */
const TABLE = 20 * PIECE;
/** A table with more than this in one cell only frames a page. */
const CELL = 2 * PIECE;

/** `isLine`: it stands in a line with what is before and behind it. */
type Weight = { letters: number; isLine: boolean };

const weights = new WeakMap<Node, Weight>();

const weigh = (node: Node): Weight => {
  const known = weights.get(node);
  if (known) return known;
  const weight = { letters: isDomText(node) ? node.data.length : ELEMENT, isLine: true };
  if (isDomElement(node)) {
    const parts = node.children.map(weigh);
    for (const { letters } of parts) weight.letters += letters;
    weight.isLine = !isBlock(node.name) && parts.every(({ isLine }) => isLine);
  }
  weights.set(node, weight);
  return weight;
};

/** How many turns a piece has had by now. All of it is drawn in the first, but for a long table. */
export const Turns = createContext(1);

/** The turns that come before each of these is drawn, and the sum of all */
export const turnsOf = (nodes: (Node | null)[]) => {
  let letters = 0;
  const before = nodes.map((node) => {
    const turns = Math.floor(letters / PIECE);
    if (node) letters += weigh(node).letters;
    return turns;
  });
  return { before, all: Math.max(Math.ceil(letters / PIECE), 1) };
};

const tableParts = /^t(body|head|foot|[dhr])$/;

const partsOfTable = (table: Element): Element[] =>
  table.children
    .filter(isDomElement)
    .filter(({ name }) => tableParts.test(name))
    .flatMap((part) => [part, ...partsOfTable(part)]);

const openFrame = (table: Element) => {
  const parts = partsOfTable(table);
  if (parts.some((part) => /^t[dh]$/.test(part.name) && weigh(part).letters > CELL))
    for (const part of [table, ...parts]) part.name = 'div';
};

/** Elements that go on with what another piece has begun */
const rests = new WeakSet<Node>();

/** An element once more for each of these groups, looking as if it were one */
const copiesOf = ({ name, attribs }: Element, groups: Node[][]) => {
  let number = Number(attribs.start || 1);
  return groups.map((children, index) => {
    const isRest = children.some((child) => rests.has(child));
    const style = [
      attribs.style,
      index > 0 && 'margin-top:0',
      index < groups.length - 1 && 'margin-bottom:0',
      isRest && 'list-style-type:none',
    ];
    const copy = new Element(
      name,
      { ...attribs, start: String(number), style: style.filter(Boolean).join(';') },
      children as Element['children'],
    );
    for (const child of children) child.parent = copy;
    if (index > 0) rests.add(copy);
    if (!isRest)
      number += children.filter((child) => isDomElement(child) && child.name === 'li').length;
    return copy;
  });
};

const isBreak = (node: Node) => isDomElement(node) && node.name === 'br';

const endsWord = (before: Node, next: Node) =>
  /\s$/.test(textOf(before)) || /^\s/.test(textOf(next));

/** Nodes in a row as groups that are each drawn at once */
const groupsOf = (nodes: Node[], size: number): Node[][] => {
  const groups: Node[][] = [];
  let letters = Number.POSITIVE_INFINITY;
  let last: Node | undefined;
  const mayPart = (next: Node) => {
    if (!last || isBreak(last) || !weigh(last).isLine || !weigh(next).isLine) return true;
    return letters > LINE && (letters > 2 * LINE || endsWord(last, next));
  };
  for (const node of nodes) {
    const parts = partsOf(node, size);
    for (const part of parts) {
      const own = weigh(part).letters;
      if (letters + own > size && mayPart(part)) {
        // The next piece begins a new line by itself.
        if (last && isBreak(last)) groups.at(-1)?.pop();
        groups.push([]);
        letters = 0;
      }
      groups.at(-1)?.push(part);
      letters += own;
      // The rest of a list's entry has no number, but the next entry has one: they stand apart.
      if (parts.length > 1) letters = Number.POSITIVE_INFINITY;
      last = part;
    }
  }
  return groups;
};

/** The node, or several of its kind for one that is too long to be drawn at once */
const partsOf = (node: Node, size: number): Node[] => {
  if (!isDomElement(node)) return [node];
  const { letters, isLine } = weigh(node);
  if (letters <= size) return [node];
  if (node.name === 'table') openFrame(node);
  const own = node.name === 'table' ? TABLE : isLine ? LINE : size;
  if (letters <= own) return [node];
  const groups = groupsOf(node.children, own);
  return groups.length > 1 ? copiesOf(node, groups) : [node];
};

const asDocument = (nodes: Node[], create: () => Document) => {
  const document = create();
  const body = document.children.find(isDomElement) as Element;
  body.children = nodes as Element['children'];
  for (const node of nodes) node.parent = body;
  return document;
};

/** A long page in parts, so that its beginning needn't wait for its end. */
export const piecesOf = (document: Document, create: () => Document) => {
  const body = document.children.find(isDomElement) as Element;
  let start = 0;
  return groupsOf(body.children, PIECE).map((nodes) => {
    const piece = { dom: asDocument(nodes, create), start, turns: turnsOf(nodes).all };
    start += piece.turns;
    return piece;
  });
};
