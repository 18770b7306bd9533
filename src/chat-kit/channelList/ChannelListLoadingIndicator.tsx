import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { colors } from '../base/theme';
import { Skeleton } from './Skeleton';

/** Of one breath, in milliseconds */
const DURATION = 1800;

const rows = Array.from({ length: 6 }, (_, index) => `skeleton_${index}`);

export const ChannelListLoadingIndicator = () => {
  const [opacity] = useState(() => new Animated.Value(1));

  useEffect(() => {
    const go = (toValue: number) =>
      Animated.timing(opacity, {
        toValue,
        duration: DURATION / 2,
        useNativeDriver: true,
      });
    const breathing = Animated.loop(Animated.sequence([go(0.4), go(1)]));
    breathing.start();
    return () => breathing.stop();
  }, [opacity]);

  return (
    <Animated.View
      role="progressbar"
      aria-busy
      style={[styles.list, { backgroundColor: colors.white, opacity }]}
    >
      {rows.map((row) => (
        <Skeleton key={row} />
      ))}
    </Animated.View>
  );
};

const styles = StyleSheet.create({ list: { flex: 1 } });
