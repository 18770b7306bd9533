import { Colors } from '../../../utils/colors';
import { FontPicker } from '../../../utils/FontPicker';
import { normalize } from '../../../utils/normalize';

/** How HTML looks where neither its writer nor the screen says otherwise */
export const ordinaryText = {
  color: Colors.black,
  fontFamily: FontPicker.normal,
  fontSize: normalize(15),
  lineHeight: normalize(22),
};
