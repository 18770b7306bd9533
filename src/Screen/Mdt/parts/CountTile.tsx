/*
 * Renders a pressable card with an icon above a translated title, which withCount combines with
 * the count.
 */
import { Image, type ImageSourcePropType, StyleSheet, Text } from 'react-native';
import { Card } from '../../../Components/frame/Card';
import { textStyles } from '../../../Components/texts/textStyles';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { withCount } from '../../../utils/counts';

type Props = {
  tx: TextKey;
  icon: ImageSourcePropType;
  /** Left out while it isn't known. */
  count?: number;
  onPress: () => void;
};

/** Opens a list and tells how much is in it. */
export const CountTile = ({ tx, icon, count, onPress }: Props) => {
  const t = useText();
  // The translation is trimmed first, so that no stray space comes between it and what withCount
  // adds. An undefined count is passed on as it is.
  return (
    <Card onPress={onPress} style={styles.tile}>
      <Image source={icon} resizeMode="contain" style={styles.icon} />
      <Text style={styles.title}>{withCount(t(tx).trim(), count)}</Text>
    </Card>
  );
};

/**
 * In a row, flex shares the width equally among the tiles; minHeight still lets a long title make
 * its tile higher.
 */
const styles = StyleSheet.create({
  tile: { alignItems: 'center', flex: 1, minHeight: 104, padding: 12 },
  icon: { height: 40, width: 40 },
  title: { ...textStyles.strong, textAlign: 'center' },
});
