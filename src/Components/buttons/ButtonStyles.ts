import { StyleSheet } from 'react-native';
import { FontPicker } from '../../Image/FontPicker';
import { Colors } from '../../utils/colors';
import { normalize } from '../../utils/normalize';
import { windowWidth } from '../../utils/window';

export const ButtonStyles = StyleSheet.create({
  ButtonNormal: { borderRadius: 6, paddingVertical: windowWidth * 0.03, width: '100%' },
  ButtonText: {
    color: Colors.white,
    fontFamily: FontPicker.normal,
    fontSize: normalize(15),
    textAlign: 'center',
  },
});
