import { StyleSheet } from 'react-native';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import { FontPicker } from '../../Image/FontPicker';
import type { TextKey } from '../../i18n/textKey';
import { colors } from '../root/theme';

/** Says between two messages what begins there. */
export const InlineNotice = ({ tx }: { tx: TextKey }) => (
  <TranslatedText
    tx={tx}
    style={[styles.line, { backgroundColor: colors.white_smoke, color: colors.grey }]}
  />
);

const styles = StyleSheet.create({
  line: {
    fontFamily: FontPicker.Inter.semiBold,
    fontSize: 12,
    marginVertical: 8,
    paddingVertical: 5,
    textAlign: 'center',
  },
});
