/*
 * Heads a sheet with a title and a quieter line below, each cut to one line.
 */
import { StyleSheet, Text } from 'react-native';
import { chatTexts } from '../../../../chat-kit/base/chatTexts';

/** Whom or what a sheet is about */
export const SheetTitle = ({ title, details }: { title: string; details: string }) => (
  <>
    <Text role="heading" numberOfLines={1} style={styles.title}>
      {title}
    </Text>
    <Text numberOfLines={1} style={styles.details}>
      {details}
    </Text>
  </>
);

/**
 * The negative margin takes back 8 of the gap that a sheet puts between its children: of 16, 8
 * remain.
 */
const styles = StyleSheet.create({
  title: { ...chatTexts.heading, textAlign: 'center' },
  details: { ...chatTexts.quiet, marginTop: -8, textAlign: 'center' },
});
