/*
 * Draws examination values as a table of three columns: the name, the result, and the normal range
 * with its unit below. The heading and the value rows share the same cell styles, which keeps
 * their columns in line: the widths are as 4 : 3 : 3. Neither part draws a frame around itself, so
 * whoever uses them puts the heading above the rows.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { ExaminationResultValue } from '../../../../api/records/medicalRecords';
import { Colors } from '../../../../utils/colors';
import { textStyles } from '../parts/textStyles';
import { flagOf, rangeOf, unitOf } from './records';

export const ResultHead = () => (
  <View role="row" style={[styles.row, styles.head]}>
    {['Xét nghiệm', 'Kết quả', 'Bình thường'].map((title, column) => (
      <Text
        key={title}
        role="columnheader"
        style={[textStyles.label, styles.cell, column === 0 && styles.name]}
      >
        {title}
      </Text>
    ))}
  </View>
);

export const ResultRows = ({ values }: { values: ExaminationResultValue[] }) =>
  values.map((value, index) => {
    // The mark is written right behind the value and also makes it bold. Without a mark the
    // condition in the style list is falsy, which React Native ignores; the colour applies either
    // way.
    const { mark, color } = flagOf(value);
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: hospitals repeat and leave out ids
      <View key={index} role="row" style={styles.row}>
        <Text role="cell" style={[textStyles.value, styles.cell, styles.name]}>
          {value.name}
        </Text>
        <Text role="cell" style={[textStyles.value, styles.cell, { color }, mark && styles.marked]}>
          {value.value}
          {mark}
        </Text>
        <View role="cell" style={styles.cell}>
          <Text style={textStyles.value}>{rangeOf(value)}</Text>
          {value.unit ? <Text style={textStyles.small}>{unitOf(value)}</Text> : null}
        </View>
      </View>
    );
  });

const styles = StyleSheet.create({
  row: {
    borderBottomColor: Colors.gray_300,
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: 8,
    paddingVertical: 8,
  },
  head: { borderBottomColor: Colors.gray_350 },
  // Without a least width, a long word can't move its column.
  cell: { flex: 3, minWidth: 0 },
  name: { flex: 4 },
  marked: { fontWeight: 'bold' },
});
