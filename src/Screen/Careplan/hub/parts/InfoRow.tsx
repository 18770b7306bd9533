import { StyleSheet, View } from 'react-native';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../../Image/FontPicker';
import type { TextKey } from '../../../../i18n/textKey';
import { normalize } from '../../../../utils/normalize';

type Props = { tx: TextKey; value?: string | null };

export const InfoRow = ({ tx, value }: Props) => (
  <View style={styles.row}>
    <TranslatedText tx={tx} style={styles.label} />
    <TranslatedText
      tx={value ? undefined : 'common.noInformation'}
      text={value ?? ''}
      style={styles.value}
    />
  </View>
);

const styles = StyleSheet.create({
  row: {
    borderBottomColor: '#F2F4F7',
    borderBottomWidth: 1,
    gap: 4,
    marginHorizontal: 16,
    paddingVertical: 12,
  },
  label: { color: '#667085', fontFamily: FontPicker.normal, fontSize: normalize(14) },
  value: {
    color: '#344054',
    fontFamily: FontPicker.normal,
    fontSize: normalize(16),
    lineHeight: normalize(24),
  },
});
