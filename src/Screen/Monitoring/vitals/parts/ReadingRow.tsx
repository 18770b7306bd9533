import { StyleSheet, Text, View } from 'react-native';
import type { ChosenTime } from '../../../../api/records/monitoring';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Colors } from '../../../../utils/colors';
import { localTime } from '../../../../utils/dates';

/** A value with its unit, and when it was measured. */
export const ReadingRow = ({ time, text }: { time: ChosenTime; text: string }) => (
  <View style={styles.row}>
    <Text style={textStyles.quiet}>{localTime(time).format('DD/MM/YYYY HH:mm')}</Text>
    <Text style={textStyles.strong}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    backgroundColor: Colors.white,
    borderBottomColor: Colors.gray_300,
    borderBottomWidth: 1,
    flexDirection: 'row',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingHorizontal: 12,
  },
});
