import { StyleSheet, Text, View } from 'react-native';
import type { ExaminationResultValue } from '../../../api/records/medicalRecords';
import { useRestLater } from '../../../Components/lists/useRestLater';
import { textStyles } from '../../../Components/texts/textStyles';
import { Colors } from '../../../utils/colors';
import { labFlag } from '../../../utils/laboratory/labFlag';
import { labRangeText } from '../../../utils/laboratory/labRangeText';
import { wordsOf } from '../records';

const TITLES = ['Xét nghiệm', 'Kết quả', 'Bình thường'];

export const ResultHead = ({ titles = TITLES }: { titles?: string[] }) => (
  <View role="row" style={[styles.entry, styles.row, styles.head]}>
    {titles.map((title, column) => (
      <Text
        key={title}
        role="columnheader"
        style={[textStyles.strong, styles.cell, column === 0 && styles.name]}
      >
        {title}
      </Text>
    ))}
  </View>
);

type Props = {
  values: ExaminationResultValue[];
  /** Notes are shown only when they have a name. */
  noteLabel?: string;
};

export const ResultRows = ({ values, noteLabel }: Props) =>
  useRestLater(values).map((value, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: hospitals repeat and leave out ids
    <View key={index} style={styles.entry}>
      <ResultRow value={value} />
      {noteLabel && value.note ? (
        <Text selectable style={textStyles.quiet}>
          {noteLabel}: {wordsOf(value.note)}
        </Text>
      ) : null}
    </View>
  ));

const colors = { low: Colors.blue_655, high: Colors.red_590 };

const ResultRow = ({ value }: { value: ExaminationResultValue }) => {
  const row = { value: value.value, low: value.lower, high: value.upper };
  const { letter, color } = labFlag(colors, row);
  return (
    <View role="row" style={styles.row}>
      <Text role="cell" style={[textStyles.text, styles.cell, styles.name]}>
        {wordsOf(value.name)}
      </Text>
      <Text role="cell" style={[textStyles.text, styles.cell, { color }, letter && styles.marked]}>
        {wordsOf(value.value)}
        {letter && ` (${letter})`}
      </Text>
      <View role="cell" style={styles.cell}>
        <Text style={textStyles.text}>{labRangeText(row) || '-'}</Text>
        {value.unit ? <Text style={textStyles.quiet}>{wordsOf(value.unit)}</Text> : null}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  entry: {
    borderBottomColor: Colors.gray_300,
    borderBottomWidth: 1,
    gap: 8,
    paddingVertical: 8,
  },
  row: { flexDirection: 'row', gap: 8 },
  head: { borderBottomColor: Colors.gray_350 },
  cell: { flex: 3 },
  name: { flex: 4 },
  marked: { fontWeight: 'bold' },
});
