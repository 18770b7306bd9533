/*
 * Shows one centred line with the chat SDK's version, which is a constant written here and not
 * read from a package.
 */
import { StyleSheet, Text } from 'react-native';
import { chatTexts } from '../../../chat-kit/base/chatTexts';
import { colors } from '../../../chat-kit/base/theme';

const VERSION = '5.22.0';

export const ChatVersion = () => <Text style={styles.text}>Chat SDK v{VERSION}</Text>;

const styles = StyleSheet.create({
  text: { ...chatTexts.text, color: colors.grey_gainsboro, paddingBottom: 16, textAlign: 'center' },
});
