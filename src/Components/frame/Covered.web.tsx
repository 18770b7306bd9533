import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

type Props = { isCovered: boolean; style?: StyleProp<ViewStyle>; children: ReactNode };

/**
 * What something else may lie over. Then nothing in it can be seen, pressed, reached by a key or
 * read aloud, but its lists keep their places.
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
