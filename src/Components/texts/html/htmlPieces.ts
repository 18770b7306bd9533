import { type Document, type Element, isDomElement, type Node } from '@native-html/render';
import { textOf } from './tameHtml';

/** In letters: what is drawn without the doctor noticing a pause */
const PIECE = 6000;

const wrappers = /^(div|section|article|main)$/;

/** The blocks of a page, without the frames around the whole of it */
const blocksOf = (node: Node): Node[] =>
  isDomElement(node) &&
  (node.name === 'body' || (wrappers.test(node.name) && textOf(node).length > PIECE))
    ? node.children.flatMap(blocksOf)
    : [node];

const asDocument = (nodes: Node[], create: () => Document) => {
  const document = create();
  const body = document.children.find(isDomElement) as Element;
  body.children = nodes as Element['children'];
  for (const node of nodes) node.parent = body;
  return document;
};

/** A long page in parts, so that its beginning needn't wait for its end. */
export const piecesOf = (document: Document, create: () => Document) => {
  const groups: Node[][] = [];
  let length = Number.POSITIVE_INFINITY;
  for (const block of document.children.flatMap(blocksOf)) {
    const own = textOf(block).length;
    if (length + own > PIECE) {
      groups.push([]);
      length = 0;
    }
    groups.at(-1)?.push(block);
    length += own;
  }
  return groups.map((nodes) => asDocument(nodes, create));
};
