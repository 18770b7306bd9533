/*
 * Lays out one reading as a table-like row, with the time on the left and the value on the right,
 * coloured and marked if an alarm is passed in.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { ChosenTime } from '../../../../api/records/monitoring';
import { textStyles } from '../../../../Components/texts/textStyles';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { type Alarm, measuredAtText } from '../records';

type Props = {
  time: ChosenTime;
  /**
   * Shown as given, so the caller has already added the unit.
   */
  text: string;
  /**
   * Left out for a value without an alarm: the empty parts are then filtered away, and the text
   * stands alone without trailing spaces.
   */
  alarm?: Alarm;
};

/** A value with its unit, and when it was measured. */
export const ReadingRow = ({ time, text, alarm }: Props) => {
  const t = useText();
  return (
    <View style={styles.row}>
      <Text style={textStyles.quiet}>{measuredAtText(time)}</Text>
      <Text style={[textStyles.strong, alarm && { color: alarm.color }]}>
        {[text, alarm?.sign, alarm && t(alarm.tx)].filter(Boolean).join(' ')}
      </Text>
    </View>
  );
};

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
    paddingVertical: 6,
  },
});
