import { StyleSheet } from 'react-native';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../../Image/FontPicker';
import type { TextKey } from '../../../../i18n/textKey';
import { Colors } from '../../../../utils/colors';
import { normalize } from '../../../../utils/normalize';

export const SectionTitle = ({ tx }: { tx: TextKey }) => (
  <TranslatedText role="heading" tx={tx} style={styles.title} />
);

const styles = StyleSheet.create({
  title: { color: Colors.neutral_90, fontFamily: FontPicker.bold, fontSize: normalize(17) },
});
