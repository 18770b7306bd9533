/*
 * Groups the children it is given under one translated heading, marked with the heading role for
 * screen readers. A thick bottom border parts each section from what follows.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import type { TextKey } from '../../../../i18n/textKey';
import { Colors } from '../../../../utils/colors';

type Props = { tx: TextKey; children: ReactNode };

export const FormSection = ({ tx, children }: Props) => (
  <View style={styles.section}>
    <TranslatedText role="heading" tx={tx} style={styles.title} />
    {children}
  </View>
);

/**
 * The colour and margin come after the spread, so they win over the same keys in
 * `textStyles.large`.
 */
const styles = StyleSheet.create({
  section: { borderBottomColor: Colors.gray_50, borderBottomWidth: 6, padding: 16 },
  title: { ...textStyles.large, color: Colors.blue_primary, marginBottom: 16 },
});
