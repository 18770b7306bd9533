/*
 * Puts a label and its switch in one row. The state is the parent's: `onSwitch` reports the wanted
 * position, and `isOn` sets the one shown.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '../../utils/colors';
import { textStyles } from '../texts/textStyles';
import { AppSwitch } from './AppSwitch';

type Props = {
  label: string;
  isOn: boolean;
  onSwitch: (isOn: boolean) => void;
  /** Of the label, where it lies on something dark */
  color?: string;
};

export const SwitchRow = ({ label, isOn, onSwitch, color = Colors.gray_700 }: Props) => (
  <View style={styles.row}>
    <Text style={[styles.text, { color }]}>{label}</Text>
    <AppSwitch aria-label={label} value={isOn} onValueChange={onSwitch} />
  </View>
);

/**
 * With `flex: 1` the label takes the remaining width, which keeps the switch at the row's end.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 12, minHeight: 44 },
  text: { ...textStyles.text, flex: 1 },
});
