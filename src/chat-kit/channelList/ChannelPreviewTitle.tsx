/*
 * Shows the name on one line; its only prop is a string, so `memo` skips redraws while it is
 * unchanged.
 */
import { memo } from 'react';
import { StyleSheet, Text } from 'react-native';
import { chatTexts } from '../base/chatTexts';

export const ChannelPreviewTitle = memo(({ displayName }: { displayName: string }) => (
  <Text numberOfLines={1} style={styles.title}>
    {displayName}
  </Text>
));

const styles = StyleSheet.create({
  title: { ...chatTexts.heading, flexShrink: 1 },
});
