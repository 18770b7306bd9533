/*
 * Shows a section title with the heading role, so that screen readers announce it as a heading.
 */
import { StyleSheet, Text } from 'react-native';
import { textStyles } from '../../../Components/texts/textStyles';

export const SectionTitle = ({ text }: { text: string }) => (
  <Text role="heading" style={styles.title}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  title: { ...textStyles.heading, paddingBottom: 8, paddingTop: 16 },
});
