import { StyleSheet, Text } from 'react-native';
import { FontPicker } from '../../../Image/FontPicker';
import { Colors } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';

export const SectionTitle = ({ text }: { text: string }) => (
  <Text role="heading" style={styles.title}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  title: {
    color: Colors.neutral_90,
    fontFamily: FontPicker.Inter.bold,
    fontSize: normalize(16),
    paddingBottom: 8,
    paddingTop: 16,
  },
});
