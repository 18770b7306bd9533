/*
 * Draws three dots that darken one after another, all driven by a single running value with a
 * phase for each dot.
 */
import { Animated, StyleSheet, View } from 'react-native';
import { colors } from '../base/theme';
import { useRounds } from '../base/useRounds';

const DURATION = 1500;

/** When in a round each dot is darkest */
const PEAKS = [3 / 6, 4 / 6, 6 / 6];
/**
 * Sixths suffice: every peak and every palest point falls on one, and between them the opacity
 * runs straight.
 */
const MOMENTS = [0, 1, 2, 3, 4, 5, 6].map((step) => step / 6);

/**
 * Measures the distance around the circle, so a round's end meets its beginning. For the peak 1,
 * moment 0 gives 1 as well; for the peak 3/6, moment 1/6 gives 1 - 2 * 2/6 = 1/3.
 */
const opacityAt = (moment: number, peak: number) => {
  const distance = Math.abs(moment - peak);
  return 1 - 2 * Math.min(distance, 1 - distance);
};

export const LoadingDots = () => {
  const round = useRounds(DURATION);

  return (
    <View style={styles.dots}>
      {PEAKS.map((peak) => {
        const outputRange = MOMENTS.map((moment) => opacityAt(moment, peak));
        const opacity = round.interpolate({ inputRange: MOMENTS, outputRange });
        return (
          <Animated.View
            key={peak}
            style={[styles.dot, { backgroundColor: colors.black, opacity }]}
          />
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', gap: 4 },
  dot: { borderRadius: 2, height: 4, width: 4 },
});
