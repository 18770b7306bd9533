import { StyleSheet } from 'react-native';
import { FontPicker } from '../../../Image/FontPicker';
import { Colors } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';

export const fieldStyles = StyleSheet.create({
  box: { borderColor: '#BDBDBD', borderRadius: 10, borderWidth: 1, height: 48 },
  filled: { borderColor: Colors.blue_1 },
  text: { color: Colors.black, fontFamily: FontPicker.normal, fontSize: normalize(15) },
});
