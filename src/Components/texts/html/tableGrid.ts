import type { TNode } from '@native-html/render';

export type Cell = { node: TNode; column: number; span: number; gap: number };

const MIN = 72;
const MAX = 200;
const LETTER = 8;
const PADDING = 18;

const isCell = ({ tagName }: TNode) => tagName === 'td' || tagName === 'th';

export const rowsOf = (table: TNode): TNode[] =>
  table.children.flatMap((child) => {
    if (child.tagName === 'tr') return [child];
    return /^t(head|body|foot)$/.test(child.tagName ?? '') ? rowsOf(child) : [];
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

const lettersOf = (node: TNode): number =>
  node.type === 'text'
    ? node.data.length
    : node.children.reduce((sum, child) => sum + lettersOf(child), 0);

/** As wide as their texts ask for within reason, and together at least as wide as there is room. */
export const columnWidths = (grid: Cell[][], room: number) => {
  const widths: number[] = [];
  for (const { node, column, span } of grid.flat())
    for (let at = column; at < column + span; at++) {
      const wanted = span > 1 ? MIN : lettersOf(node) * LETTER + PADDING;
      widths[at] = Math.max(widths[at] ?? MIN, Math.min(wanted, MAX));
    }
  const total = widths.reduce((sum, width) => sum + width, 0);
  const stretch = Math.max(1, room / total);
  return widths.map((width) => Math.floor(width * stretch));
};
