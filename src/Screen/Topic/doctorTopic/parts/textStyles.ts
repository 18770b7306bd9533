/*
 * Defines the text styles that the neighbouring parts share, as variations of one base style.
 */
import { StyleSheet } from 'react-native';
import { FontPicker } from '../../../../Image/FontPicker';
import { Colors, getColor } from '../../../../utils/colors';
import { normalize } from '../../../../utils/normalize';

/**
 * Kept as a plain object so that strong and quiet can spread it and override single keys. Line
 * height stays at 1.5 times the font size: 21 for 14 here, 18 for 12 in quiet.
 */
const text = {
  color: getColor('black-text'),
  fontFamily: FontPicker.normal,
  fontSize: normalize(14),
  lineHeight: normalize(21),
} as const;

/** The texts of a thread and its blocks. */
export const textStyles = StyleSheet.create({
  text,
  strong: { ...text, color: Colors.neutral_90, fontFamily: FontPicker.Inter.semiBold },
  quiet: {
    ...text,
    color: getColor('gray-text'),
    fontSize: normalize(12),
    lineHeight: normalize(18),
  },
  right: { textAlign: 'right' },
});
