/*
 * Centers a small spinner beside a translated line. It has no timer or state, so the row stays for
 * as long as the parent renders it, and its `status` role lets screen readers announce the text
 * politely.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import type { TextKey } from '../../../../i18n/textKey';
import { getColor } from '../../../../utils/colors';

/** Tells within the thread what is still under way. */
export const StatusRow = ({ tx }: { tx: TextKey }) => (
  <View role="status" style={styles.row}>
    <ActivityIndicator size="small" color={getColor('main-color')} />
    <TranslatedText tx={tx} style={textStyles.text} />
  </View>
);

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 12,
    justifyContent: 'center',
    padding: 16,
  },
});
