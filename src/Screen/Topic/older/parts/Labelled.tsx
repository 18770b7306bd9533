/*
 * Stacks a quiet translated label above its value; `style` comes last and so overrides the
 * standard text style, while a missing `text` leaves the label standing alone.
 */
import { type StyleProp, Text, type TextStyle, View } from 'react-native';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import type { TextKey } from '../../../../i18n/textKey';

type Props = { tx: TextKey; text?: string; style?: StyleProp<TextStyle> };

export const Labelled = ({ tx, text, style }: Props) => (
  <View>
    <TranslatedText tx={tx} style={textStyles.quiet} />
    <Text style={[textStyles.text, style]}>{text}</Text>
  </View>
);
