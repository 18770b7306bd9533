import { StyleSheet } from 'react-native';
import { textStyles } from '../../../Components/texts/textStyles';
import { Colors } from '../../../utils/colors';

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
  icon: { height: 20, tintColor: Colors.blue_825, width: 20 },
  text: { ...textStyles.text, flex: 1 },
});
