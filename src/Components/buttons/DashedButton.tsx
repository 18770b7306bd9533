/*
 * Draws an icon over a centred, translated line inside a dashed frame and passes the press to
 * Touchable, which fades it and reports a promise that onPress rejects. Tint and frame share one
 * blue, so the icon's own colours are lost and only its shape counts.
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
import { textStyles } from '../texts/textStyles';
import { Touchable } from './Touchable';

type Props = {
  icon: ImageSourcePropType;
  tx: TextKey;
  onPress: () => void;
  /**
   * Changes only the role that a screen reader hears: left out or false it is a button, true makes
   * it a link.
   */
  isLink?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Marks the place of something that can be added. */
export const DashedButton = ({ icon, tx, onPress, isLink, style }: Props) => (
  <Touchable role={isLink ? 'link' : 'button'} onPress={onPress} style={[styles.button, style]}>
    <Image source={icon} tintColor={Colors.blue_5} resizeMode="contain" style={styles.icon} />
    <TranslatedText tx={tx} style={styles.text} />
  </Touchable>
);

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    borderColor: Colors.blue_5,
    borderRadius: 16,
    borderStyle: 'dashed',
    borderWidth: 1,
    gap: 8,
    padding: 16,
  },
  icon: { height: 24, width: 24 },
  text: { ...textStyles.link, textAlign: 'center' },
});
