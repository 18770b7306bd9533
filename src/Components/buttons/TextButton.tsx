import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { TextKey } from '../../i18n/textKey';
import { TranslatedText } from '../texts/TranslatedText';
import { textStyles } from '../texts/textStyles';

type Props = {
  onPress?: () => void;
  disabled?: boolean;
  /** For a screen reader, where the words alone say too little */
  label?: string;
  color?: string;
  style?: StyleProp<ViewStyle>;
} & ({ tx: TextKey; text?: undefined } | { tx?: undefined; text?: string });

/** Words to press, where a whole button would say too much. */
export const TextButton = ({ onPress, disabled, label, color, style, ...words }: Props) => (
  <Pressable
    role="button"
    aria-label={label}
    disabled={disabled}
    onPress={onPress}
    style={({ pressed }) => [styles.button, style, (pressed || disabled) && styles.faint]}
  >
    <TranslatedText {...words} style={[textStyles.link, color && { color }]} />
  </Pressable>
);

const styles = StyleSheet.create({
  /** A thumb reaches it beside the words, too. */
  button: { justifyContent: 'center', marginHorizontal: -12, minHeight: 44, paddingHorizontal: 12 },
  faint: { opacity: 0.5 },
});
