/*
 * Fills the place of the list with skeleton rows while a band of light passes over them again and
 * again. One animated value moves a single band for all the rows, so the rows themselves stay
 * still.
 */
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { colors } from '../base/theme';
import { useRounds } from '../base/useRounds';
import { Skeleton } from './Skeleton';

/** In milliseconds: how long the light takes to pass over the rows */
const DURATION = 1800;

const rows = Array.from({ length: 6 }, (_, index) => `skeleton_${index}`);

export const ChannelListLoadingIndicator = () => {
  const { width } = useWindowDimensions();
  const way = useRounds(DURATION);
  // On a screen 400 wide the band goes from -400 to 400: it starts and ends wholly outside, where
  // `overflow: 'hidden'` cuts it off.
  const translateX = way.interpolate({ inputRange: [0, 1], outputRange: [-width, width] });
  return (
    <View role="progressbar" aria-busy style={[styles.list, { backgroundColor: colors.white }]}>
      {rows.map((row) => (
        <Skeleton key={row} />
      ))}
      <Animated.View style={[styles.light, { transform: [{ translateX }] }]} />
    </View>
  );
};

/**
 * Must be a six-digit hex colour, because the gradient appends two digits of opacity to it: 00 is
 * clear, B3 about 70%.
 */
const { white } = colors;

const styles = StyleSheet.create({
  list: { flex: 1, overflow: 'hidden' },
  light: {
    ...StyleSheet.absoluteFill,
    backgroundImage: `linear-gradient(90deg, ${white}00, ${white}B3, ${white}00)`,
  },
});
