/*
 * Draws a table from column titles and rows of ready text. The columns set the widths for the head
 * and for each row, so the cells line up. Callers do all formatting and choose the colour of each
 * row; useRestLater stands between the rows given and the rows drawn.
 */
import { StyleSheet, View } from 'react-native';
import { useRestLater } from '../../../../Components/lists/useRestLater';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import type { TextKey } from '../../../../i18n/textKey';
import { Colors } from '../../../../utils/colors';
import { FontPicker } from '../../../../utils/FontPicker';

type Props = {
  /**
   * The title is also the React key, so it may occur once in a table. The width is a flex share:
   * 1, 2 and 1 give the middle column twice the room of its neighbours.
   */
  columns: { title: TextKey; width: number }[];
  /**
   * Cells are found by the position of their column, so they must come in the same order; a cell
   * beyond the last column isn't drawn. The colour applies to the whole row, its name included.
   */
  rows: { color: string; cells: string[] }[];
  isBlue?: boolean;
};

/** The first column names the row. */
export const ResultTable = ({ columns, rows, isBlue }: Props) => (
  <View role="table">
    <View role="row" style={[styles.row, styles.head, isBlue && styles.blueHead]}>
      {columns.map(({ title, width }) => (
        <TranslatedText
          key={title}
          role="columnheader"
          tx={title}
          style={[textStyles.caption, isBlue && styles.blueTitle, { flex: width }]}
        />
      ))}
    </View>
    {useRestLater(rows).map(({ color, cells }, row) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the rows have no ids and may share a name
      <View key={row} role="row" style={styles.row}>
        {columns.map(({ title, width }, column) => (
          <TranslatedText
            key={title}
            role="cell"
            text={cells[column]}
            style={[textStyles.quiet, column === 0 && styles.name, { color, flex: width }]}
          />
        ))}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: {
    borderBottomColor: Colors.gray_300,
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  head: { backgroundColor: Colors.gray_50 },
  blueHead: { backgroundColor: Colors.primary_50 },
  blueTitle: { color: Colors.blue_primary },
  name: { fontFamily: FontPicker.bold },
});
