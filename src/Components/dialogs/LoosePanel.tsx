/*
 * Fills the screen with a layer that moves its children down with the finger, while useDragToClose
 * supplies the gestures and the offset. Touches beside the children pass through to what lies
 * behind.
 */
import type { ReactNode } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { useDragToClose } from './useDragToClose';

type Props = { onClose: () => void; children: ReactNode };

/** Can be pulled down, or tapped away where nothing else takes the tap. */
export const LoosePanel = ({ onClose, children }: Props) => {
  const { panHandlers, translateY } = useDragToClose(onClose, true);
  // Stops upward pulls only: an offset of -30 becomes 0, while 50 stays 50.
  const down = translateY.interpolate({
    inputRange: [0, 1],
    outputRange: [0, 1],
    extrapolateLeft: 'clamp',
  });
  return (
    <Animated.View {...panHandlers} style={[styles.place, { transform: [{ translateY: down }] }]}>
      {children}
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  place: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'flex-end',
    pointerEvents: 'box-none',
    userSelect: 'none',
  },
});
