import { Colors } from '../../../utils/colors';

/** The conference room is darker than the app. */
export const roomColors = {
  background: Colors.gray_955,
  surface: Colors.gray_900,
  raised: Colors.gray_775,
  border: Colors.gray_750,
  primary: Colors.blue_560,
  text: Colors.ice_95,
  paleText: Colors.ice_80,
  error: Colors.red_565,
  person: Colors.blue_630,
  link: Colors.blue_430,
};
