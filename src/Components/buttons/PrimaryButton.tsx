/*
 * A filled button with centred words that stretches across its parent. The caller's styles come
 * after its own, which is how OutlinedButton swaps the background, border and text colour without
 * a second layout.
 */
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import type { TextKey } from '../../i18n/textKey';
import { getColor } from '../../utils/colors';
import { TranslatedText } from '../texts/TranslatedText';
import { whiteTexts } from '../texts/whiteTexts';
import { Touchable } from './Touchable';

/**
 * At least one of key and finished words must be given; unlike in IconTextButton both may be, and
 * TranslatedText then gets both.
 */
type Props = ({ tx: TextKey; text?: string } | { tx?: TextKey; text: string }) & {
  /**
   * Called without the press event. Its result is still returned to Touchable, so a promise that
   * rejects is reported there.
   */
  onPress?: () => void;
  disabled?: boolean;
  customStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

export const PrimaryButton = ({ tx, text, onPress, disabled, customStyle, textStyle }: Props) => (
  <Touchable
    disabled={disabled}
    onPress={() => onPress?.()}
    style={[styles.button, disabled && styles.disabled, customStyle]}
  >
    <TranslatedText tx={tx} text={text} style={[styles.label, textStyle]} />
  </Touchable>
);

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    alignSelf: 'stretch',
    backgroundColor: getColor('main-color'),
    borderRadius: 10,
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  disabled: { opacity: 0.4 },
  label: { ...whiteTexts.link, textAlign: 'center' },
});
