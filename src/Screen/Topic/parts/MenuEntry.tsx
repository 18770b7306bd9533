/*
 * Draws one line of a menu, an icon with a translated label, as a button for screen readers too.
 * It fades while pressed and as long as it is disabled.
 */
import { Image, type ImageSourcePropType, Pressable, StyleSheet } from 'react-native';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../Image/FontPicker';
import type { TextKey } from '../../../i18n/textKey';
import { Colors } from '../../../utils/colors';

type Props = { icon: ImageSourcePropType; tx: TextKey; onPress: () => void; disabled?: boolean };

/**
 * The style is a function because `Pressable` tells it there whether it is pressed, which saves a
 * state of its own.
 */
export const MenuEntry = ({ icon, tx, onPress, disabled }: Props) => (
  <Pressable
    role="button"
    disabled={disabled}
    onPress={onPress}
    style={({ pressed }) => [styles.entry, (pressed || disabled) && styles.faint]}
  >
    <Image source={icon} resizeMode="contain" style={styles.icon} />
    <TranslatedText tx={tx} style={styles.label} />
  </Pressable>
);

/**
 * A minimum height, not a fixed one: the entry can grow with large system fonts.
 */
const styles = StyleSheet.create({
  entry: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 12,
    minHeight: 52,
    paddingHorizontal: 16,
  },
  faint: { opacity: 0.5 },
  icon: { height: 24, width: 24 },
  label: { color: Colors.neutral_90, fontFamily: FontPicker.normal, fontSize: 16 },
});
