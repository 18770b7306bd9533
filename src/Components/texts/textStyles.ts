import { StyleSheet } from 'react-native';
import { Colors } from '../../utils/colors';
import { FontPicker } from '../../utils/FontPicker';
import { normalize } from '../../utils/normalize';

const { Inter, normal, bold } = FontPicker;

/** The text styles in the colours of one ground */
export const textStylesIn = (main: string, quiet: string, link: string) =>
  StyleSheet.create({
    /** Seen from afar: initials on a tile, a number over a photo */
    huge: { color: main, fontFamily: Inter.bold, fontSize: normalize(28) },
    /** Whom or what the whole page is about */
    large: { color: main, fontFamily: Inter.bold, fontSize: normalize(20) },
    /** Of a page or a dialog */
    title: { color: main, fontFamily: Inter.semiBold, fontSize: normalize(18) },
    /** Above a part of a page */
    heading: { color: main, fontFamily: Inter.semiBold, fontSize: normalize(16) },
    /** What one came to read: messages, advice, what an empty page says */
    reading: {
      color: main,
      fontFamily: normal,
      fontSize: normalize(16),
      lineHeight: normalize(22),
    },
    /** What one types */
    field: { color: main, fontFamily: normal, fontSize: normalize(16) },
    text: { color: main, fontFamily: normal, fontSize: normalize(14), lineHeight: normalize(20) },
    /** Names, and what counts in a row */
    strong: { color: main, fontFamily: bold, fontSize: normalize(15) },
    /** What explains something else */
    quiet: { color: quiet, fontFamily: normal, fontSize: normalize(13) },
    /** What a glance is enough for: the time of a message, a name below a picture */
    caption: { color: quiet, fontFamily: normal, fontSize: normalize(12) },
    /** A number or a word on a spot of colour */
    badge: {
      color: Colors.white,
      fontFamily: Inter.semiBold,
      fontSize: normalize(11),
      textAlign: 'center',
    },
    /** Leads somewhere or does something */
    link: { color: link, fontFamily: bold, fontSize: normalize(14) },
  });

/**
 * How the app writes. The sizes grow with the phone; no screen decides that for itself. What differs
 * in one place goes beside it: `{ ...textStyles.quiet, textAlign: 'center' }`.
 */
export const textStyles = textStylesIn(Colors.neutral_90, Colors.gray_500, Colors.blue_primary);
