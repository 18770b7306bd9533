import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Stands below what scrolls. */
export const BottomBar = ({ children }: { children: ReactNode }) => (
  <View style={styles.bar}>{children}</View>
);

const styles = StyleSheet.create({ bar: { padding: 16 } });
