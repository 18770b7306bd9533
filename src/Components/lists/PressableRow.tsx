import {
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { Colors } from '../../utils/colors';

type Props = PressableProps & { style?: StyleProp<ViewStyle> };

/** A line of a list, a sheet or a menu: its picture, then its words. */
export const PressableRow = ({ style, ...rest }: Props) => (
  <Pressable
    role="button"
    {...rest}
    style={({ pressed }) => [styles.row, style, pressed && styles.pressed]}
  />
);

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 12,
    minHeight: 56,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  pressed: { backgroundColor: Colors.primary_50 },
});
