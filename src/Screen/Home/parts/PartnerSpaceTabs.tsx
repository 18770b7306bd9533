/*
 * Draws a bar with two equally wide tabs and marks the current one. It holds no state: the parent
 * passes the current tab in and must change it when onChange reports a tap, or the mark stays
 * where it was.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { TranslatedText } from '../../../Components/TranslatedText';
import { FontPicker } from '../../../Image/FontPicker';
import type { TextKey } from '../../../i18n/textKey';
import { Colors } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';

export type PartnerTab = 'doctors' | 'services';

/**
 * Sets the order from left to right. The first part of each pair is both the React key and the
 * value handed to onChange, so it must be unique.
 */
const tabs: [tab: PartnerTab, tx: TextKey][] = [
  ['doctors', 'common.doctor'],
  ['services', 'homeRuxa.service'],
];

type Props = { current: PartnerTab; onChange: (tab: PartnerTab) => void };

export const PartnerSpaceTabs = ({ current, onChange }: Props) => (
  <View role="tablist" style={styles.bar}>
    {tabs.map(([tab, tx]) => {
      // Feeds the underline, the label's colour and aria-selected alike, so what is seen and what
      // a screen reader tells can't differ. A tap on the current tab still calls onChange.
      const isCurrent = tab === current;
      return (
        <Pressable
          key={tab}
          role="tab"
          aria-selected={isCurrent}
          onPress={() => onChange(tab)}
          style={[styles.tab, isCurrent && styles.currentTab]}
        >
          <TranslatedText tx={tx} style={[styles.label, isCurrent && styles.currentLabel]} />
        </Pressable>
      );
    })}
  </View>
);

/**
 * Each tab has a bottom border of 3, transparent unless it is the current one. Choosing a tab thus
 * changes only colours, and the labels don't jump.
 */
const styles = StyleSheet.create({
  bar: { backgroundColor: '#2B2B2B', flexDirection: 'row' },
  tab: {
    alignItems: 'center',
    borderBottomColor: Colors.transparent,
    borderBottomWidth: 3,
    flex: 1,
    justifyContent: 'center',
    minHeight: 48,
  },
  currentTab: { borderBottomColor: Colors.white },
  label: { color: '#A3A3A3', fontFamily: FontPicker.Inter.semiBold, fontSize: normalize(14) },
  currentLabel: { color: Colors.white },
});
