import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

type Props = { onPress?: () => void; style?: StyleProp<ViewStyle>; children: ReactNode };

/**
 * A button where a press leads somewhere. Elsewhere it is none, not even a disabled one: that would
 * hide the switches and buttons inside from a screen reader.
 */
export const MaybePressable = ({ onPress, style, children }: Props) =>
  onPress ? (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [style, pressed && styles.pressed]}
    >
      {children}
    </Pressable>
  ) : (
    <View style={style}>{children}</View>
  );

const styles = StyleSheet.create({ pressed: { opacity: 0.7 } });
