/*
 * Draws a pressable card with an icon, a title and a count with its unit. The count is read from
 * the paged list passed in, so the tile follows that list without a state of its own.
 */
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { Card } from '../../../Components/frame/Card';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';

type Props = {
  icon: ImageSourcePropType;
  title: TextKey;
  /** The list that it opens; its number isn't known while it loads or when it failed. */
  counted: { total?: number };
  /**
   * Translated here and put after the number, with a space between.
   */
  unit: TextKey;
  onPress: () => void;
};

/**
 * `??` replaces only a missing total: 0 is shown as "0", and an unknown number as "--".
 */
export const CountTile = ({ icon, title, counted, unit, onPress }: Props) => {
  const t = useText();
  return (
    <Card onPress={onPress} style={styles.tile}>
      <View style={styles.circle}>
        <Image source={icon} resizeMode="contain" style={styles.icon} />
      </View>
      <View style={styles.texts}>
        <TranslatedText tx={title} style={textStyles.heading} />
        <TranslatedText text={`${counted.total ?? '--'} ${t(unit)}`} style={textStyles.quiet} />
      </View>
    </Card>
  );
};

/**
 * The radius of 28 is half the circle's width: 28 for the icon and twice 14 of padding make 56.
 * Change the three together, or it is no longer round.
 */
const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    backgroundColor: Colors.primary_50,
    flexDirection: 'row',
    gap: 16,
  },
  circle: { backgroundColor: Colors.white, borderRadius: 28, padding: 14 },
  icon: { height: 28, width: 28 },
  texts: { flex: 1, gap: 4 },
});
