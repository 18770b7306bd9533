/*
 * Stacks its children in a white box with a border. It takes no press, unlike the `Card` from
 * `Components/frame` that `PatientInfoCard` uses.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../../utils/colors';

/** A framed block of a page. */
export const Card = ({ children }: { children: ReactNode }) => (
  <View style={styles.card}>{children}</View>
);

const styles = StyleSheet.create({
  card: {
    backgroundColor: Colors.white,
    borderColor: Colors.gray_300,
    borderRadius: 16,
    borderWidth: 1,
    gap: 4,
    padding: 16,
  },
});
