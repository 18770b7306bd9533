/*
 * Lays a quiet translated label above a value or custom content, with a fallback text for a
 * missing value.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';

type Props = { tx: TextKey; value?: string | null; children?: ReactNode };

/** What is known of a thing: a label above the value, or above `children`. */
export const Fact = ({ tx, value, children }: Props) => {
  const t = useText();
  // With children, value is ignored. Only null or undefined children give way to it, so children
  // of false leave the label alone. An empty value shows the fallback, like a missing one.
  return (
    <View style={styles.fact}>
      <TranslatedText tx={tx} style={textStyles.quiet} />
      {children ?? <Text style={textStyles.strong}>{value || t('common.noInformation')}</Text>}
    </View>
  );
};

const styles = StyleSheet.create({
  fact: { gap: 4 },
});
