import {
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';

type Props = PressableProps & { style?: StyleProp<ViewStyle> };

/** Fades under the finger, so that a doctor sees that he has hit it. */
export const Touchable = ({ style, ...press }: Props) => (
  <Pressable role="button" {...press} style={({ pressed }) => [style, pressed && styles.pressed]} />
);

const styles = StyleSheet.create({ pressed: { opacity: 0.6 } });
