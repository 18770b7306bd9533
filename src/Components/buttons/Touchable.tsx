import type { ComponentProps } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Colors } from '../../utils/colors';

type Props = Omit<ComponentProps<typeof Pressable>, 'style'> & { style?: StyleProp<ViewStyle> };

/** `hovered` is there in a browser only. */
type State = { pressed: boolean; hovered?: boolean };

/**
 * Fades under the finger, so that a doctor sees that he has hit it, and takes a slight tint under a
 * mouse. What shows a tap by itself, a box that is ticked for one, is a plain `Pressable`.
 */
export const Touchable = ({ style, ...press }: Props) => (
  <Pressable
    role="button"
    {...press}
    style={({ pressed, hovered }: State) => [
      style,
      hovered && styles.hovered,
      pressed && styles.pressed,
    ]}
  />
);

const styles = StyleSheet.create({
  // An image lies over any ground, a colour would take its place.
  hovered: { backgroundImage: `linear-gradient(${Colors.shade_8}, ${Colors.shade_8})` },
  pressed: { opacity: 0.6 },
});
