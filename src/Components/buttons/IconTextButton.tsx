/*
 * Sets a white icon and white words side by side on a filled button, with the press left to
 * Touchable. The caller's style comes last in the list, so it wins over the colours and layout
 * here; FloatingButton relies on that to place the button.
 */
import {
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import type { TextKey } from '../../i18n/textKey';
import { Colors } from '../../utils/colors';
import { TranslatedText } from '../texts/TranslatedText';
import { whiteTexts } from '../texts/whiteTexts';
import { Touchable } from './Touchable';

/**
 * The union lets a caller give either a key or finished words, not both. Whichever it is stays in
 * `words` and goes to TranslatedText untouched.
 */
type Props = {
  icon: ImageSourcePropType;
  onPress: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
} & ({ tx: TextKey; text?: undefined } | { tx?: undefined; text: string });

export const IconTextButton = ({ icon, onPress, disabled, style, ...words }: Props) => (
  <Touchable
    disabled={disabled}
    onPress={onPress}
    style={[styles.button, disabled && styles.disabled, style]}
  >
    <Image source={icon} tintColor={Colors.white} resizeMode="contain" style={styles.icon} />
    <TranslatedText {...words} style={whiteTexts.link} />
  </Touchable>
);

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    backgroundColor: Colors.blue_primary,
    borderRadius: 10,
    flexDirection: 'row',
    gap: 8,
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: 16,
  },
  disabled: { opacity: 0.4 },
  icon: { height: 20, width: 20 },
});
