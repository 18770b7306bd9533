import {
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { Colors } from '../../utils/colors';

type Props = PressableProps & { style?: StyleProp<ViewStyle> };

/** A white sheet with a fine edge that opens something. */
export const PressableCard = ({ style, ...rest }: Props) => (
  <Pressable
    role="button"
    {...rest}
    style={({ pressed }) => [styles.card, style, pressed && styles.pressed]}
  />
);

const styles = StyleSheet.create({
  card: {
    backgroundColor: Colors.white,
    borderColor: Colors.gray_300,
    borderRadius: 16,
    borderWidth: 1,
  },
  pressed: { backgroundColor: Colors.primary_50 },
});
