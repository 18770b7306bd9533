import { StyleSheet, Text } from 'react-native';
import { FontPicker } from '../../Image/FontPicker';
import { Colors } from '../../utils/colors';
import { normalize } from '../../utils/normalize';

/** What has become of something, white on a colour of its own. */
export const StatusPill = ({ label, color }: { label: string; color: string }) => (
  <Text style={[styles.pill, { backgroundColor: color }]}>{label}</Text>
);

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-start',
    borderRadius: 12,
    color: Colors.white,
    fontFamily: FontPicker.bold,
    fontSize: normalize(12),
    lineHeight: normalize(16),
    overflow: 'hidden',
    paddingHorizontal: 10,
    paddingVertical: 4,
  },
});
