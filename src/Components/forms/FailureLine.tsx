import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import type { TextKey } from '../../i18n/textKey';
import { Colors } from '../../utils/colors';
import { TranslatedText } from '../texts/TranslatedText';
import { textStyles } from '../texts/textStyles';

type Props = { tx?: TextKey; text?: string; style?: StyleProp<TextStyle> };

/**
 * Says above the button that was pressed why nothing came of it, for forms that cover what the app says
 * elsewhere.
 */
export const FailureLine = ({ tx, text, style }: Props) => (
  <TranslatedText role="alert" tx={tx} text={text} style={[styles.text, style]} />
);

const styles = StyleSheet.create({ text: { ...textStyles.text, color: Colors.error } });
