/*
 * Draws grey shapes where the avatar, the name and the message will be.
 */
import { StyleSheet, View } from 'react-native';
import { channelPreview, colors } from '../base/theme';

/** Stands for a row that is still to come. */
export const Skeleton = () => {
  // Taken from the same settings as the real row, so nothing jumps when the channels come.
  const { height, avatarSize } = channelPreview;
  const bone = { backgroundColor: colors.grey_gainsboro };
  return (
    <View style={[styles.row, { borderBottomColor: colors.border, height }]}>
      <View
        style={[bone, { borderRadius: avatarSize / 2, height: avatarSize, width: avatarSize }]}
      />
      <View style={styles.lines}>
        <View style={[styles.line, bone, { width: '25%' }]} />
        <View style={[styles.line, bone, { width: '80%' }]} />
      </View>
    </View>
  );
};

/**
 * Gap, padding and border repeat those of the row in `ChannelPreviewMessenger`; change them
 * together.
 */
const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: 12,
    paddingHorizontal: 12,
  },
  lines: { flex: 1, gap: 8 },
  line: { borderRadius: 8, height: 14 },
});
