/*
 * Wraps `Touchable` in a bordered card look; other props pass through unchanged, and the caller's
 * `style` comes last in the array, so it overrides the card's own values.
 */
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '../../utils/colors';
import { Touchable } from '../buttons/Touchable';

/** A white sheet with a fine edge that opens something. */
export const PressableCard = ({ style, ...press }: ComponentProps<typeof Touchable>) => (
  <Touchable {...press} style={[styles.card, style]} />
);

const styles = StyleSheet.create({
  card: {
    backgroundColor: Colors.white,
    borderColor: Colors.gray_300,
    borderRadius: 16,
    borderWidth: 1,
  },
});
