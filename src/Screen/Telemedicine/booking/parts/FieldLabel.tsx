/*
 * Draws a bold label from text that is shown as given, whereas the FieldLabel in Components/forms
 * takes a translation key.
 */
import { StyleSheet, Text } from 'react-native';
import { FontPicker } from '../../../../Image/FontPicker';
import { getColor } from '../../../../utils/colors';
import { normalize } from '../../../../utils/normalize';

export const FieldLabel = ({ text }: { text: string }) => <Text style={styles.label}>{text}</Text>;

const styles = StyleSheet.create({
  label: {
    color: getColor('black-text'),
    fontFamily: FontPicker.bold,
    fontSize: normalize(14),
    marginBottom: 8,
  },
});
