import { StyleSheet, Text, View } from 'react-native';
import type { ChosenTime } from '../../../../api/records/monitoring';
import { FontPicker } from '../../../../Image/FontPicker';
import { Colors, getColor } from '../../../../utils/colors';
import { moment } from '../../../../utils/dates';
import { normalize } from '../../../../utils/normalize';

/** A value with its unit, and when it was measured. */
export const ReadingRow = ({ time, text }: { time: ChosenTime; text: string }) => (
  <View style={styles.row}>
    <Text style={styles.time}>{moment(time).format('DD/MM/YYYY HH:mm')}</Text>
    <Text style={styles.value}>{text}</Text>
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
  time: { color: getColor('gray-text'), fontFamily: FontPicker.normal, fontSize: normalize(13) },
  value: { color: Colors.neutral_90, fontFamily: FontPicker.bold, fontSize: normalize(15) },
});
