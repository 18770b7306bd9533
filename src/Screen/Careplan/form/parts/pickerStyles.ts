import { StyleSheet } from 'react-native';
import { FontPicker } from '../../../../Image/FontPicker';
import { Colors } from '../../../../utils/colors';
import { normalize } from '../../../../utils/normalize';

export const pickerStyles = StyleSheet.create({
  list: { padding: 16 },
  card: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 12,
    marginBottom: 8,
    minHeight: 56,
    padding: 16,
  },
  texts: { flex: 1, gap: 4 },
  name: {
    color: Colors.neutral_90,
    fontFamily: FontPicker.Inter.medium,
    fontSize: normalize(15),
  },
  detail: { color: Colors.gray_500, fontFamily: FontPicker.normal, fontSize: normalize(13) },
});
