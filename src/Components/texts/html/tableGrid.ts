import type { TNode } from '@native-html/render';
import { ordinaryText } from './ordinaryText';

export type Cell = { node: TNode; column: number; span: number; gap: number };

/** Of a cell, with its lines */
export const PADDING = 18;
/** For a short heading such as "SpO2" */
const MIN = ordinaryText.fontSize * 2.65 + PADDING;
const MAX = 200;
const LETTER = ordinaryText.fontSize * 0.64;

const isCell = ({ tagName }: TNode) => tagName === 'td' || tagName === 'th';

const holdsNoRows = /^(caption|table|td|th)$/;

/** Cells without a row stand in one of their own, and an open row holds those behind it. */
export const rowsOf = (part: TNode): TNode[] => [
  ...(part.tagName === 'tr' || part.children.some(isCell) ? [part] : []),
  ...part.children.flatMap((child) => (holdsNoRows.test(child.tagName ?? '') ? [] : rowsOf(child))),
];

/** What stands between the rows, or behind a table that nobody has closed */
export const strayIn = (table: TNode): TNode[] =>
  table.children.flatMap((child) => {
    if (isCell(child) || child.tagName === 'caption') return [];
    return child.tagName !== 'table' && rowsOf(child).length > 0 ? strayIn(child) : [child];
  });

const numberOf = (text: string | undefined) => Math.min(Math.max(Number(text) || 1, 1), 50);

/** Puts each cell under its heading, past those that reach down from the rows above. */
export const gridOf = (rows: TNode[]): Cell[][] => {
  const taken: number[] = [];
  return rows.map((row, index) => {
    let column = 0;
    let end = 0;
    return row.children.filter(isCell).map((node) => {
      while ((taken[column] ?? 0) > index) column++;
      const span = numberOf(node.attributes.colspan);
      const cell = { node, column, span, gap: column - end };
      for (let at = column; at < column + span; at++)
        taken[at] = index + numberOf(node.attributes.rowspan);
      column += span;
      end = column;
      return cell;
    });
  });
};

/** A picture asks for as much room as a long text of short words. */
const PICTURE = '- '.repeat(MAX / LETTER);

const textOf = (node: TNode): string => {
  if (node.tagName === 'img') return PICTURE;
  return node.type === 'text' ? node.data : node.children.map(textOf).join(' ');
};

const count = (text: string, letters: RegExp) => text.match(letters)?.length ?? 0;

/** Wide enough for bold numbers: the last 0 of "4.500.000" must not stand on the next line. */
const widthOf = (text: string) => {
  const narrow = count(text, /[\sfijlrtI.,:;'()/|-]/g);
  const letters = text.length - narrow / 2 + count(text, /m/g) / 4;
  return Math.min(Math.max(letters * LETTER + PADDING, MIN), MAX);
};

export const sum = (widths: number[]) => widths.reduce((total, width) => total + width, 0);

/** As wide as their texts ask for within reason; narrower where that lets the whole table be seen. */
export const columnWidths = (grid: Cell[][], room: number) => {
  const wanted: number[] = [];
  const least: number[] = [];
  for (const { node, column, span } of grid.flat()) {
    const text = span > 1 ? '' : textOf(node);
    for (let at = column; at < column + span; at++) {
      wanted[at] = Math.max(wanted[at] ?? MIN, widthOf(text));
      least[at] = Math.max(least[at] ?? MIN, ...text.split(/[^\S\xa0]+/).map(widthOf));
    }
  }
  const [most, fewest] = [sum(wanted), sum(least)];
  if (most <= room) return wanted.map((width) => Math.floor((width * room) / most));
  if (fewest > room) return wanted;
  const share = (room - fewest) / (most - fewest);
  return wanted.map((width, at) => {
    const narrow = least[at] ?? MIN;
    return Math.floor(narrow + (width - narrow) * share);
  });
};
