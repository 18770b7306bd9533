import { StyleSheet } from 'react-native';
import { FontPicker } from '../../Image/FontPicker';
import { Colors } from '../../utils/colors';
import { normalize } from '../../utils/normalize';

const { Inter, normal, bold } = FontPicker;

/**
 * How the app writes. The sizes grow with the phone; no screen decides that for itself. What differs
 * in one place goes beside it: `{ ...textStyles.quiet, textAlign: 'center' }`.
 */
export const textStyles = StyleSheet.create({
  /** Of a page or a dialog */
  title: { color: Colors.neutral_90, fontFamily: Inter.semiBold, fontSize: normalize(18) },
  /** Above a part of a page */
  heading: { color: Colors.neutral_90, fontFamily: Inter.semiBold, fontSize: normalize(16) },
  text: {
    color: Colors.neutral_90,
    fontFamily: normal,
    fontSize: normalize(14),
    lineHeight: normalize(20),
  },
  /** Names, and what counts in a row */
  strong: { color: Colors.neutral_90, fontFamily: bold, fontSize: normalize(15) },
  /** What explains something else */
  quiet: { color: Colors.gray_500, fontFamily: normal, fontSize: normalize(13) },
  /** Leads somewhere or does something */
  link: { color: Colors.blue_primary, fontFamily: bold, fontSize: normalize(14) },
});
