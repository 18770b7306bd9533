/*
 * Puts a label above a value and keeps the row when the value is lacking, so the reader sees that
 * nothing was entered.
 */
import { StyleSheet, View } from 'react-native';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import type { TextKey } from '../../../../i18n/textKey';
import { Colors } from '../../../../utils/colors';

type Props = { tx: TextKey; value?: string | null };

/**
 * Undefined, null and an empty text all count as lacking: the translation key is set only then,
 * and otherwise the value goes through as plain text.
 */
export const InfoRow = ({ tx, value }: Props) => (
  <View style={styles.row}>
    <TranslatedText tx={tx} style={textStyles.quiet} />
    <TranslatedText
      tx={value ? undefined : 'common.noInformation'}
      text={value ?? ''}
      style={textStyles.reading}
    />
  </View>
);

const styles = StyleSheet.create({
  row: {
    borderBottomColor: Colors.gray_100,
    borderBottomWidth: 1,
    gap: 4,
    marginHorizontal: 16,
    paddingVertical: 12,
  },
});
