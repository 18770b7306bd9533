/*
 * Draws one centred line of translated text, grey on a pale ground. It takes no props, so whoever
 * renders it decides before which message it stands.
 */
import { StyleSheet } from 'react-native';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import { FontPicker } from '../../Image/FontPicker';
import { colors } from '../root/theme';

/** Stands before the first message that the doctor hasn't read. */
export const InlineUnreadIndicator = () => (
  <TranslatedText
    tx="Channel.unreadMessages"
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
