import { useState } from 'react';
import { Animated, useWindowDimensions } from 'react-native';

/** In milliseconds: as long as the picture takes to its place */
const BACK = 200;

/** What lies around and behind a picture fades while that is pulled down a quarter of the screen. */
export const usePullFade = () => {
  const { height } = useWindowDimensions();
  const [pulled] = useState(() => new Animated.Value(0));
  return {
    onPull: (way: number) => {
      if (way) pulled.setValue(way);
      else Animated.timing(pulled, { toValue: 0, duration: BACK, useNativeDriver: false }).start();
    },
    opacity: pulled.interpolate({
      inputRange: [0, height / 4],
      outputRange: [1, 0],
      extrapolate: 'clamp',
    }),
  };
};
