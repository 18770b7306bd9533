import { StyleSheet, View } from 'react-native';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import { FontPicker } from '../../Image/FontPicker';
import type { TextKey } from '../../i18n/textKey';
import { colors } from '../root/theme';

/** Says between two messages what begins there. */
export const InlineNotice = ({ tx }: { tx: TextKey }) => (
  <View style={[styles.line, { backgroundColor: colors.white_smoke }]}>
    <TranslatedText tx={tx} style={[styles.text, { color: colors.grey }]} />
  </View>
);

const styles = StyleSheet.create({
  line: { marginVertical: 8, padding: 5 },
  text: { fontFamily: FontPicker.Inter.semiBold, fontSize: 12, textAlign: 'center' },
});
