import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { textStyles } from '../../../Components/texts/textStyles';
import { Colors } from '../../../utils/colors';

/** A white block of the page, under a title of its own where it has one. */
export const Card = ({ title, children }: { title?: string; children: ReactNode }) => (
  <View style={styles.block}>
    {title ? (
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
    ) : null}
    <View style={styles.card}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  block: { gap: 8 },
  title: { ...textStyles.heading, marginTop: 8 },
  card: {
    backgroundColor: Colors.white,
    borderColor: Colors.gray_300,
    borderRadius: 16,
    borderWidth: 1,
    gap: 12,
    padding: 16,
  },
});
