/*
 * Draws a translated text of at most five lines, centred on yellow. `MeetingCard` shows it in
 * place of its content or, with a `style`, as a strip over it.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TranslatedText } from '../Components/texts/TranslatedText';
import { textStyles } from '../Components/texts/textStyles';
import type { TextKey } from '../i18n/textKey';
import { Colors, getColor } from '../utils/colors';

/** What the doctor has to know of the meeting while it is a small card */
export const CardNotice = ({ tx, style }: { tx: TextKey; style?: StyleProp<ViewStyle> }) => (
  <View role="status" style={[styles.notice, style]}>
    <TranslatedText numberOfLines={5} tx={tx} style={styles.text} />
  </View>
);

/**
 * `flex: 1` lets the notice fill its parent; a caller's `style` comes later and wins.
 */
const styles = StyleSheet.create({
  notice: {
    backgroundColor: getColor('yellow-bg'),
    flex: 1,
    justifyContent: 'center',
    padding: 8,
  },
  text: { ...textStyles.caption, color: Colors.neutral_90, textAlign: 'center' },
});
