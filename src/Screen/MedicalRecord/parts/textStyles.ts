import { StyleSheet } from 'react-native';
import { FontPicker } from '../../../Image/FontPicker';
import { Colors } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';

export const textStyles = StyleSheet.create({
  heading: { color: Colors.neutral_90, fontFamily: FontPicker.bold, fontSize: normalize(16) },
  label: { color: Colors.gray_700, fontFamily: FontPicker.bold, fontSize: normalize(14) },
  value: {
    color: Colors.neutral_90,
    fontFamily: FontPicker.normal,
    fontSize: normalize(14),
    lineHeight: normalize(21),
  },
  small: { color: Colors.gray_500, fontFamily: FontPicker.normal, fontSize: normalize(13) },
  link: { color: Colors.accent_50, fontFamily: FontPicker.normal, fontSize: normalize(14) },
});
