import type { ComponentProps } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

type Props = Omit<ComponentProps<typeof Pressable>, 'style'> & { style?: StyleProp<ViewStyle> };

/**
 * Fades under the finger, so that a doctor sees that he has hit it. What shows a tap by itself, a box
 * that is ticked for one, is a plain `Pressable`.
 */
export const Touchable = ({ style, ...press }: Props) => (
  <Pressable role="button" {...press} style={({ pressed }) => [style, pressed && styles.pressed]} />
);

const styles = StyleSheet.create({ pressed: { opacity: 0.6 } });
