import {
  Image,
  type ImageSourcePropType,
  Pressable,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import type { TextKey } from '../../i18n/textKey';
import { Colors } from '../../utils/colors';
import { TranslatedText } from '../texts/TranslatedText';
import { whiteTexts } from '../texts/whiteTexts';

type Props = {
  icon: ImageSourcePropType;
  onPress: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
} & ({ tx: TextKey; text?: undefined } | { tx?: undefined; text: string });

export const IconTextButton = ({ icon, onPress, disabled, style, ...words }: Props) => (
  <Pressable
    role="button"
    disabled={disabled}
    onPress={onPress}
    style={({ pressed }) => [
      styles.button,
      pressed && styles.pressed,
      disabled && styles.disabled,
      style,
    ]}
  >
    <Image source={icon} tintColor={Colors.white} resizeMode="contain" style={styles.icon} />
    <TranslatedText {...words} style={whiteTexts.link} />
  </Pressable>
);

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    backgroundColor: Colors.blue_primary,
    borderRadius: 16,
    flexDirection: 'row',
    gap: 8,
    justifyContent: 'center',
    minHeight: 52,
    paddingHorizontal: 20,
  },
  pressed: { opacity: 0.8 },
  disabled: { backgroundColor: Colors.gray_400 },
  icon: { height: 20, width: 20 },
});
