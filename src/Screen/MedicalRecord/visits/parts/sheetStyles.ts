import { StyleSheet } from 'react-native';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Colors } from '../../../../utils/colors';

export const sheetStyles = StyleSheet.create({
  half: { height: '50%' },
  title: {
    ...textStyles.heading,
    borderBottomColor: Colors.gray_300,
    borderBottomWidth: 1,
    paddingBottom: 12,
    textAlign: 'center',
  },
  row: { borderBottomColor: Colors.gray_300, borderBottomWidth: 1 },
  mark: { height: 24, width: 24 },
});
