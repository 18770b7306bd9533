import { StyleSheet } from 'react-native';
import { textStyles } from '../../../Components/texts/textStyles';
import { Colors } from '../../../utils/colors';

export const fieldStyles = StyleSheet.create({
  box: { borderColor: '#BDBDBD', borderRadius: 10, borderWidth: 1, height: 48 },
  filled: { borderColor: Colors.blue_1 },
  text: textStyles.text,
});
