import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../Image/FontPicker';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';

type Props = { tx: TextKey; value?: string | null; children?: ReactNode };

/** What is known of a thing: a label above the value, or above `children`. */
export const Fact = ({ tx, value, children }: Props) => {
  const t = useText();
  return (
    <View style={styles.fact}>
      <TranslatedText tx={tx} style={styles.label} />
      {children ?? <Text style={styles.value}>{value || t('common.noInformation')}</Text>}
    </View>
  );
};

const styles = StyleSheet.create({
  fact: { gap: 4 },
  label: { color: Colors.gray_500, fontFamily: FontPicker.normal, fontSize: normalize(13) },
  value: {
    color: Colors.neutral_90,
    fontFamily: FontPicker.Inter.medium,
    fontSize: normalize(15),
    lineHeight: normalize(22),
  },
});
