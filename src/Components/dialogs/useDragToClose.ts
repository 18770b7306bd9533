/*
 * Turns a vertical drag into a shift, a fade and a shrinking of the view that takes the returned
 * handlers and styles. On release the view either leaves downwards and then calls `onClose`, or
 * returns to its place.
 */
import { useMemo } from 'react';
import { Animated, PanResponder, useWindowDimensions } from 'react-native';
import { isPulledAway } from './isPulledAway';

const START = 10;
const TIME = 200;
/** A finger that moves no further taps. */
const TAP = 32;

/**
 * Closes what is pulled down past the middle of the screen, or also tapped; anything less springs
 * back.
 */
export const useDragToClose = (onClose: () => void, isTapEnough = false) => {
  const { height } = useWindowDimensions();
  // `onClose` should keep its identity between renders: a new one makes a new `translateY`, which
  // starts at 0 even in the middle of a drag.
  return useMemo(() => {
    const translateY = new Animated.Value(0);
    const moveTo = (toValue: number) =>
      Animated.timing(translateY, { toValue, duration: TIME, useNativeDriver: false });
    const { panHandlers } = PanResponder.create({
      onStartShouldSetPanResponder: () => isTapEnough,
      onMoveShouldSetPanResponder: (_, { dx, dy }) =>
        Math.abs(dy) > START && Math.abs(dy) > Math.abs(dx),
      onPanResponderMove: (_, { dy }) => translateY.setValue(dy),
      onPanResponderRelease: (_, { dx, dy, vy }) => {
        if (isTapEnough && Math.hypot(dx, dy) <= TAP) return onClose();
        // `vy` is in points per millisecond. At a height of 800, a pull of 300 let go at 1.2
        // counts as 300 + 0.1 * 1200 = 420, past 400, and closes.
        if (isPulledAway(dy, 1000 * vy, height)) moveTo(height).start(onClose);
        else moveTo(0).start();
      },
      onPanResponderTerminate: () => moveTo(0).start(),
    });
    const follow = (atHalf: number) =>
      translateY.interpolate({
        inputRange: [0, height / 2],
        outputRange: [1, atHalf],
        extrapolate: 'clamp',
      });
    return {
      panHandlers,
      translateY,
      opacity: follow(0.75),
      transform: [{ translateY }, { scale: follow(0.85) }],
    };
  }, [height, onClose, isTapEnough]);
};
