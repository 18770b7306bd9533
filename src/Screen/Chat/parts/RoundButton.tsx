/*
 * Draws a white circle with a shadow around the icon that it is given.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { colors } from '../../../chat-kit/base/theme';

type Props = {
  /** What a screen reader says of it. */
  label: string;
  /** The icon */
  children: ReactNode;
  /**
   * Stops the presses but doesn't change the look, which is left to the icon.
   */
  disabled?: boolean;
  onPress?: () => void;
};

export const RoundButton = ({ label, children, disabled, onPress }: Props) => (
  <Pressable
    role="button"
    aria-label={label}
    disabled={disabled}
    hitSlop={4}
    onPress={onPress}
    style={[styles.button, { backgroundColor: colors.white }]}
  >
    {children}
  </Pressable>
);

/**
 * A radius of 20 makes a circle of the 40 by 40 square. With the hitSlop of 4 on each side, it
 * reacts to touches on 48 by 48.
 */
const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    borderRadius: 20,
    boxShadow: '0 2px 4px rgba(0, 0, 0, 0.25)',
    height: 40,
    justifyContent: 'center',
    width: 40,
  },
});
