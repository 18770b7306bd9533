/*
 * Shares the look of picker rows: at least 56 high, with texts taking the width left over.
 */
import { StyleSheet } from 'react-native';
import { textStyles } from '../../../../Components/texts/textStyles';

export const pickerStyles = StyleSheet.create({
  list: { padding: 16 },
  card: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 12,
    marginBottom: 8,
    minHeight: 56,
  },
  texts: { flex: 1, gap: 4 },
  name: textStyles.strong,
  detail: textStyles.quiet,
});
