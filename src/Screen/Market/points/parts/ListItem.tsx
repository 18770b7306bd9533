/*
 * Draws a menu entry with icon, translated text and arrow on a plain `Pressable`, so role, layout
 * and the look while pressed are all set here. The action comes with the item.
 */
import { Image, type ImageSourcePropType, Pressable, StyleSheet } from 'react-native';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import type { TextKey } from '../../../../i18n/textKey';
import { Colors } from '../../../../utils/colors';

/**
 * `content` must be a key of the translations; a ready text doesn't fit the type.
 */
type Props = { item: { icon: ImageSourcePropType; content: TextKey; onPress: () => void } };

/** Leads to something that the doctor has in the shop. */
export const ListItem = ({ item: { icon, content, onPress } }: Props) => (
  <Pressable
    role="button"
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <Image source={icon} tintColor={Colors.neutral_90} style={styles.icon} />
    <TranslatedText tx={content} style={styles.text} />
    <Image source={Images.ARROW_RIGHT} style={styles.icon} />
  </Pressable>
);

/**
 * `pressed` comes after `row` in the style list and changes the opacity alone, so the layout stays
 * still under the finger.
 */
const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    borderTopColor: Colors.primary_50,
    borderTopWidth: 1,
    flexDirection: 'row',
    gap: 12,
    minHeight: 56,
    paddingHorizontal: 16,
  },
  pressed: { opacity: 0.7 },
  icon: { height: 24, width: 24 },
  text: { ...textStyles.heading, flex: 1 },
});
