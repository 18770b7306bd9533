import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '../buttons/Touchable';

/** A line of a list, a sheet or a menu: its picture, then its words. */
export const PressableRow = ({ style, ...press }: ComponentProps<typeof Touchable>) => (
  <Touchable {...press} style={[styles.row, style]} />
);

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 12,
    minHeight: 56,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
});
