import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** The top of the app, above its screens; what lies beside the panel stays in use. */
export const CallLayer = ({ children }: { children: ReactNode }) => (
  <View style={styles.layer}>{children}</View>
);

const styles = StyleSheet.create({
  layer: { left: 0, pointerEvents: 'box-none', position: 'absolute', right: 0, top: 0 },
});
