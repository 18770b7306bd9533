import { StyleSheet, View } from 'react-native';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import type { TextKey } from '../../i18n/textKey';
import { chatTexts } from '../root/chatTexts';
import { colors } from '../root/theme';

/** Says between two messages what begins there. */
export const InlineNotice = ({ tx }: { tx: TextKey }) => (
  <View style={[styles.line, { backgroundColor: colors.white_smoke }]}>
    <TranslatedText tx={tx} style={styles.text} />
  </View>
);

const styles = StyleSheet.create({
  line: { marginVertical: 8, padding: 5 },
  text: { ...chatTexts.caption, textAlign: 'center' },
});
