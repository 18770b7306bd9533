import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../utils/colors';

type Props = {
  state: { index: number; routes: readonly { key: string }[] };
  descriptors: Record<string, { render(): ReactNode }>;
};

/**
 * Draws a stack's screens in the browser. The navigator's own view takes the layout away from those
 * that are covered, and with it each list's place: whoever came back would start at its top again.
 */
export const StackLayout = ({ state, descriptors }: Props) => (
  <View style={styles.stack}>
    {state.routes.map(({ key }, index) => (
      <View key={key} style={[styles.screen, index !== state.index && styles.covered]}>
        {descriptors[key]?.render()}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  stack: { flex: 1 },
  screen: { ...StyleSheet.absoluteFill, backgroundColor: Colors.white },
  /** Nothing in it can be seen, pressed, reached by a key or read aloud. */
  covered: { visibility: 'hidden' } as object,
});
