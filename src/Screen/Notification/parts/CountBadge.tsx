/*
 * Draws a small round badge with a number, shortened to fit by `badgeText` or shown as that
 * returns it. Both 0 and an undefined count draw nothing, so callers can pass a number that has
 * not arrived yet.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { textStyles } from '../../../Components/texts/textStyles';
import { getColor } from '../../../utils/colors';
import { badgeText } from '../../../utils/counts';

type Props = { count?: number; style?: StyleProp<ViewStyle> };

/** How much is unread; nothing where all is read. */
export const CountBadge = ({ count, style }: Props) =>
  count ? (
    <View style={[styles.badge, style]}>
      <Text style={textStyles.badge}>{badgeText(count)}</Text>
    </View>
  ) : null;

/**
 * The radius is half of the fixed 24 by 24 size, which makes the badge a circle. Change the three
 * together.
 */
const styles = StyleSheet.create({
  badge: {
    alignItems: 'center',
    backgroundColor: getColor('danger'),
    borderRadius: 12,
    height: 24,
    justifyContent: 'center',
    width: 24,
  },
});
