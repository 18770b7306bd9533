import { FontPicker } from '../../../Image/FontPicker';
import { Colors } from '../../../utils/colors';

/** How HTML looks where neither its writer nor the screen says otherwise */
export const ordinaryText = {
  color: Colors.black,
  fontFamily: FontPicker.normal,
  fontSize: 15,
  lineHeight: 22,
};
