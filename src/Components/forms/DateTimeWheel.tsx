import { StyleSheet, View } from 'react-native';
import DatePicker from 'react-native-date-picker';
import { langStr } from '../../i18n/language';
import type { DateTimeWheelProps } from './dateTimeWheelProps';

/** The phone's wheels for a day, a time or both. */
export const DateTimeWheel = ({ label, value, onChange, ...wheel }: DateTimeWheelProps) => (
  <View aria-label={label} style={styles.wheel}>
    <DatePicker
      {...wheel}
      date={value}
      onDateChange={onChange}
      locale={langStr()}
      theme="light"
      style={styles.picker}
    />
  </View>
);

const styles = StyleSheet.create({
  wheel: { alignItems: 'center' },
  picker: { height: 140 },
});
