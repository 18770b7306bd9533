import { StyleSheet, Text, View } from 'react-native';
import { FontPicker } from '../../../Image/FontPicker';
import { Colors, getColor } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';

type Props = { title: string; facts?: [fact: string, detail: string][] };

/** A headed box of two-line entries; nothing where there are none. */
export const FactBox = ({ title, facts = [] }: Props) =>
  facts.length > 0 ? (
    <View style={styles.box}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {facts.map(([fact, detail], index) => (
        <View key={`${fact} ${detail}`} style={[styles.entry, index > 0 && styles.nextEntry]}>
          <Text style={styles.fact}>{fact}</Text>
          <Text style={styles.detail}>{detail}</Text>
        </View>
      ))}
    </View>
  ) : null;

const styles = StyleSheet.create({
  box: {
    backgroundColor: Colors.white,
    borderColor: Colors.gray_300,
    borderRadius: 12,
    borderWidth: 1,
    padding: 16,
  },
  title: {
    color: getColor('main-color'),
    fontFamily: FontPicker.Inter.semiBold,
    fontSize: normalize(16),
    marginBottom: 4,
  },
  entry: { gap: 4, paddingVertical: 12 },
  nextEntry: { borderTopColor: Colors.gray_300, borderTopWidth: StyleSheet.hairlineWidth },
  fact: { color: Colors.neutral_90, fontFamily: FontPicker.Inter.medium, fontSize: normalize(14) },
  detail: {
    color: getColor('gray-text'),
    fontFamily: FontPicker.normal,
    fontSize: normalize(14),
  },
});
