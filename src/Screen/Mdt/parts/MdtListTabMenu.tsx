import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../Image/FontPicker';
import type { TextKey } from '../../../i18n/textKey';
import { Colors } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';

type Props = { titles: TextKey[]; current: number; onChange: (tab: number) => void };

/** Tabs as wide as their names; they scroll where a language needs more room. */
export const MdtListTabMenu = ({ titles, current, onChange }: Props) => (
  <View style={styles.bar}>
    <ScrollView
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.tabs}
    >
      {titles.map((tx, index) => (
        <Pressable
          key={tx}
          role="tab"
          aria-selected={index === current}
          onPress={() => onChange(index)}
          style={[styles.tab, index === current && styles.current]}
        >
          <TranslatedText
            tx={tx}
            style={[styles.title, index === current && styles.currentTitle]}
          />
        </Pressable>
      ))}
    </ScrollView>
  </View>
);

const styles = StyleSheet.create({
  bar: { borderBottomColor: Colors.gray_300, borderBottomWidth: 1 },
  tabs: { flexGrow: 1, justifyContent: 'space-between', paddingHorizontal: 8 },
  tab: {
    alignItems: 'center',
    borderBottomColor: Colors.transparent,
    borderBottomWidth: 3,
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: 10,
  },
  current: { borderBottomColor: Colors.blue_primary },
  title: { color: Colors.gray_500, fontFamily: FontPicker.bold, fontSize: normalize(14) },
  currentTitle: { color: Colors.blue_primary },
});
