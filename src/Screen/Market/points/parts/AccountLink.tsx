/*
 * Draws one entry of the account menu as a pressable row: icon, text, arrow. The entry brings its
 * own action, so the row knows nothing of the screens it leads to.
 */
import { Image, type ImageSourcePropType, StyleSheet } from 'react-native';
import { PressableRow } from '../../../../Components/lists/PressableRow';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import type { TextKey } from '../../../../i18n/textKey';
import { Colors } from '../../../../utils/colors';

/**
 * `content` is a translation key, not the text to show.
 */
type Props = { item: { icon: ImageSourcePropType; content: TextKey; onPress: () => void } };

/** Leads to something that the doctor has in the shop. */
export const AccountLink = ({ item: { icon, content, onPress } }: Props) => (
  <PressableRow onPress={onPress} style={styles.row}>
    <Image source={icon} tintColor={Colors.neutral_90} style={styles.icon} />
    <TranslatedText tx={content} style={styles.text} />
    <Image source={Images.ARROW_RIGHT} style={styles.icon} />
  </PressableRow>
);

/**
 * The text takes all the width that the icons leave, which keeps the arrows at the right edge, one
 * below the other.
 */
const styles = StyleSheet.create({
  row: { borderTopColor: Colors.primary_50, borderTopWidth: 1 },
  icon: { height: 24, width: 24 },
  text: { ...textStyles.heading, flex: 1 },
});
