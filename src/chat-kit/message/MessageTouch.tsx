import { Keyboard, Pressable, StyleSheet } from 'react-native';
import type { MessageTouchProps } from './messageTouchProps';

/**
 * Opens a message on a long press; a tap lets the keyboard go. What lies in it stays within a screen
 * reader's reach.
 */
export const MessageTouch = ({ onOpen, onPress, children }: MessageTouchProps) => (
  <Pressable
    accessible={false}
    onPress={() => {
      Keyboard.dismiss();
      onPress?.();
    }}
    onLongPress={onOpen}
    style={({ pressed }) => pressed && styles.pressed}
  >
    {children}
  </Pressable>
);

const styles = StyleSheet.create({ pressed: { opacity: 0.7 } });
