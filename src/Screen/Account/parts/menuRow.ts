import { StyleSheet } from 'react-native';
import { FontPicker } from '../../../Image/FontPicker';
import { Colors } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';

/** The look of every row of the menu. */
export const menuRow = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 16,
    minHeight: 56,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  line: { borderTopColor: Colors.gray_300, borderTopWidth: StyleSheet.hairlineWidth },
  pressed: { backgroundColor: Colors.primary_50 },
  icon: { height: 20, tintColor: '#062878', width: 20 },
  text: {
    color: Colors.neutral_90,
    flex: 1,
    fontFamily: FontPicker.normal,
    fontSize: normalize(15),
  },
});
