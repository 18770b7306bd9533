import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useTheme } from '../root/theme';

const breathing = { '0%, 100%': { opacity: 1 }, '50%': { opacity: 0.4 } };

/** Stands for a row that is still to come. */
export const Skeleton = () => {
  const { colors, channelPreview, channelListSkeleton } = useTheme().theme;
  const { height, avatarSize } = channelPreview;
  const bone = { backgroundColor: colors.grey_gainsboro };
  return (
    <View style={{ borderBottomColor: colors.border, borderBottomWidth: 1, height }}>
      <Animated.View
        style={[
          styles.row,
          {
            animationName: breathing,
            animationDuration: channelListSkeleton.animationTime,
            animationIterationCount: 'infinite',
          },
        ]}
      >
        <View
          style={[bone, { borderRadius: avatarSize / 2, height: avatarSize, width: avatarSize }]}
        />
        <View style={styles.lines}>
          <View style={[styles.line, bone, { width: '25%' }]} />
          <View style={[styles.line, bone, { width: '80%' }]} />
        </View>
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { alignItems: 'center', flex: 1, flexDirection: 'row', gap: 12, paddingHorizontal: 12 },
  lines: { flex: 1, gap: 8 },
  line: { borderRadius: 8, height: 14 },
});
