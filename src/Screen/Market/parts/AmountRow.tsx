/*
 * Lays out a title and an amount in one row, the title taking the free width so that the amounts
 * line up at the right.
 */
import { StyleSheet, Text, View } from 'react-native';
import { textStyles } from '../../../Components/texts/textStyles';
import { Colors } from '../../../utils/colors';
import { FontPicker } from '../../../utils/FontPicker';

type Props = {
  title: string;
  value: string;
  isWeight?: boolean;
  /** The sum below the other rows */
  isBlue?: boolean;
};

/** A row of what is to be paid. */
export const AmountRow = ({ title, value, isWeight = false, isBlue = false }: Props) => {
  // Later entries win, so with both flags set the blue look overrides the bold one. The title and
  // the amount share this look and can't drift apart.
  const look = [textStyles.text, isWeight && styles.bold, isBlue && styles.blue];
  return (
    <View style={[styles.row, isBlue && styles.ruled]}>
      <Text style={[look, styles.title]}>{title}</Text>
      <Text style={look}>{value}</Text>
    </View>
  );
};

/**
 * The blue row adds its own rule and spacing above, so the parent needs no divider.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16, paddingVertical: 6 },
  ruled: { borderColor: Colors.gray_300, borderTopWidth: 1, marginTop: 6, paddingTop: 12 },
  title: { flex: 1 },
  bold: { color: Colors.neutral_90, fontFamily: FontPicker.Inter.semiBold },
  blue: { ...textStyles.heading, color: Colors.blue_5 },
});
