/*
 * Draws a table as rows of cells with computed widths, a few more cells with each turn. The cells
 * are first placed in a grid, from which come both the column widths and the turn at which each
 * cell is due. The Turns context then tells how many to draw, counted in reading order. What
 * belongs to no row follows below the table.
 */
import {
  type CustomRendererProps,
  type TBlock,
  TChildrenRenderer,
  TNodeRenderer,
} from '@native-html/render';
import { memo, use, useMemo } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Colors } from '../../../utils/colors';
import { Turns, turnsOf } from './htmlPieces';
import { type Cell, columnWidths, gridOf, PADDING, rowsOf, strayIn, sum } from './tableGrid';
import { CellWidth, useAvailableWidth } from './useAvailableWidth';

type RowProps = { cells: Cell[]; widths: number[]; shown: number };

/**
 * The memoised grid keeps cells and widths the same between turns, so only rows whose shown count
 * changes are drawn again.
 */
const Row = memo(({ cells, widths, shown }: RowProps) => (
  <View role="row" style={styles.row}>
    {cells.slice(0, shown).map(({ node, column, span, gap }) => {
      // With widths 60, 80 and 100, a cell at column 1 spanning 2 gets 180. A gap becomes a left
      // margin, which leaves free the columns taken by cells from rows above.
      const width = sum(widths.slice(column, column + span));
      return (
        <View
          key={column}
          role={node.tagName === 'th' ? 'columnheader' : 'cell'}
          style={[
            styles.cell,
            node.tagName === 'th' && styles.heading,
            { marginLeft: sum(widths.slice(column - gap, column)), width },
          ]}
        >
          <CellWidth value={width - PADDING}>
            <TNodeRenderer tnode={node} renderIndex={0} renderLength={1} />
          </CellWidth>
        </View>
      );
    })}
  </View>
));

/** Columns stand below their headings; a wide table scrolls by itself. */
export const HtmlTable = ({ tnode }: CustomRendererProps<TBlock>) => {
  const available = useAvailableWidth();
  const turns = use(Turns);
  const caption = tnode.children.find(({ tagName }) => tagName === 'caption');
  const { grid, widths, before } = useMemo(() => {
    const cells = gridOf(rowsOf(tnode));
    return {
      grid: cells,
      widths: columnWidths(cells, available - 2),
      before: turnsOf(cells.flat().map(({ node }) => node.domNode)).before,
    };
  }, [tnode, available]);
  // Cells weighing 4000 letters each are due after 0, 0 and 1 turns: two are drawn at turn 1, the
  // third at turn 2.
  let left = before.filter((turn) => turn < turns).length;

  return (
    <View style={styles.table}>
      {caption ? <TNodeRenderer tnode={caption} renderIndex={0} renderLength={1} /> : null}
      <ScrollView horizontal>
        <View role="table" style={styles.frame}>
          {grid.map((cells, row) => {
            // Rows use up the count from the top, so they must be visited in order: 5 left over
            // rows of 3 gives 3, then 2, then none.
            const shown = Math.min(left, cells.length);
            left -= shown;
            return shown > 0 ? (
              // biome-ignore lint/suspicious/noArrayIndexKey: the rows of a text don't move
              <Row key={row} cells={cells} widths={widths} shown={shown} />
            ) : null;
          })}
        </View>
      </ScrollView>
      <TChildrenRenderer tchildren={strayIn(tnode)} />
    </View>
  );
};

/**
 * No width by default: the frame draws left and top, the cells right and bottom, so neighbours
 * share one line.
 */
const line = { borderColor: Colors.gray_300, borderWidth: 0 };

const styles = StyleSheet.create({
  table: { marginVertical: 8 },
  frame: { ...line, borderLeftWidth: 1, borderTopWidth: 1 },
  row: { flexDirection: 'row' },
  cell: { ...line, borderBottomWidth: 1, borderRightWidth: 1 },
  heading: { backgroundColor: Colors.gray_100 },
});
