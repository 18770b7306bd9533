import { StyleSheet, View } from 'react-native';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import type { TextKey } from '../../i18n/textKey';
import { chatTexts } from '../base/chatTexts';
import { colors } from '../base/theme';

/** Says between two messages what begins there. */
export const InlineNotice = ({ tx }: { tx: TextKey }) => (
  <View style={styles.place}>
    <View style={[styles.line, { backgroundColor: colors.white_smoke }]}>
      <TranslatedText tx={tx} style={styles.text} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  // The list measures what stands above its rows without margins.
  place: { paddingVertical: 8 },
  line: { padding: 5 },
  text: { ...chatTexts.caption, textAlign: 'center' },
});
