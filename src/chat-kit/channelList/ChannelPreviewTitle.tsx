import { memo } from 'react';
import { StyleSheet, Text } from 'react-native';
import { FontPicker } from '../../Image/FontPicker';
import { colors } from '../root/theme';

export const ChannelPreviewTitle = memo(({ displayName }: { displayName: string }) => (
  <Text numberOfLines={1} style={[styles.title, { color: colors.black }]}>
    {displayName}
  </Text>
));

const styles = StyleSheet.create({
  title: { flexShrink: 1, fontFamily: FontPicker.Inter.bold, fontSize: 16 },
});
