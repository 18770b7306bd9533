import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

type Props = { isCovered: boolean; style?: StyleProp<ViewStyle>; children: ReactNode };

/**
 * A view that something else can lie over. While it is covered it can't be seen, pressed, focused
 * or read aloud, but stays mounted so that its lists keep their scroll position.
 */
export const Covered = ({ isCovered, style, children }: Props) => (
  <View aria-hidden={isCovered} style={[styles.whole, style, isCovered && styles.covered]}>
    {children}
  </View>
);

const styles = StyleSheet.create({
  whole: { flex: 1 },
  covered: { visibility: 'hidden' } as object,
});
