/*
 * Holds the text styles for titles, body, emphasis, side notes and links. Only the title's size
 * goes through normalize; the others are fixed, and text alone sets a line height, 22 for size 15.
 */
import { StyleSheet } from 'react-native';
import { FontPicker } from '../../../Image/FontPicker';
import { Colors, getColor } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';

export const textStyles = StyleSheet.create({
  title: { color: Colors.neutral_90, fontFamily: FontPicker.Inter.bold, fontSize: normalize(16) },
  text: { color: Colors.gray_800, fontFamily: FontPicker.normal, fontSize: 15, lineHeight: 22 },
  strong: { color: Colors.neutral_90, fontFamily: FontPicker.Inter.semiBold, fontSize: 15 },
  quiet: { color: getColor('gray-text'), fontFamily: FontPicker.normal, fontSize: 13 },
  link: { color: Colors.blue_primary, fontFamily: FontPicker.bold, fontSize: 14 },
});
