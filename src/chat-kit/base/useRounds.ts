import { useEffect, useState } from 'react';
import { Animated, Easing, Platform } from 'react-native';

/** Goes from 0 to 1 again and again; `duration` is that of a round, in milliseconds. */
export const useRounds = (duration: number) => {
  const [round] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const rounds = Animated.loop(
      Animated.timing(round, {
        toValue: 1,
        duration,
        easing: Easing.linear,
        // In a browser, the native driver would end after the first one.
        useNativeDriver: Platform.OS !== 'web',
      }),
    );
    rounds.start();
    return () => rounds.stop();
  }, [round, duration]);

  return round;
};
