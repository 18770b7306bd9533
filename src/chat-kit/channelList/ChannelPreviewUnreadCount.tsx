/*
 * Draws the unread count as a red badge.
 */
import { StyleSheet, Text, View } from 'react-native';
import { badgeText } from '../../utils/counts';
import { chatTexts } from '../base/chatTexts';
import { colors } from '../base/theme';

export const ChannelPreviewUnreadCount = ({ unread }: { unread: number }) => {
  // Null rather than an empty view, which would still take up a gap beside the mute icon.
  if (unread === 0) return null;
  return (
    <View style={[styles.badge, { backgroundColor: colors.accent_red }]}>
      <Text numberOfLines={1} style={styles.count}>
        {badgeText(unread)}
      </Text>
    </View>
  );
};

/**
 * One digit makes a near circle: 16 high with a radius of 8.
 */
const styles = StyleSheet.create({
  badge: { alignItems: 'center', borderRadius: 8, minWidth: 16, paddingHorizontal: 5 },
  count: { ...chatTexts.badge, lineHeight: 16 },
});
