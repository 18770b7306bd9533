import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { useSlot } from '../root/slots';
import { useTheme } from '../root/theme';

const rows = Array.from({ length: 6 }, (_, index) => `skeleton_${index}`);

export const ChannelListLoadingIndicator = () => {
  const { colors, channelListSkeleton } = useTheme().theme;
  const Skeleton = useSlot('Skeleton');
  const [opacity] = useState(() => new Animated.Value(1));

  useEffect(() => {
    const go = (toValue: number) =>
      Animated.timing(opacity, {
        toValue,
        duration: channelListSkeleton.animationTime / 2,
        useNativeDriver: true,
      });
    const breathing = Animated.loop(Animated.sequence([go(0.4), go(1)]));
    breathing.start();
    return () => breathing.stop();
  }, [opacity, channelListSkeleton]);

  return (
    <Animated.View
      role="progressbar"
      aria-busy
      style={[styles.list, { backgroundColor: colors.white_snow, opacity }]}
    >
      {rows.map((row) => (
        <Skeleton key={row} />
      ))}
    </Animated.View>
  );
};

const styles = StyleSheet.create({ list: { flex: 1 } });
