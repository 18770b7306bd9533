import { type ComponentRef, useRef } from 'react';
import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { FontPicker } from '../../Image/FontPicker';
import { Colors } from '../../utils/colors';
import { normalize } from '../../utils/normalize';
import { TranslatedText } from '../texts/TranslatedText';

type Props<Tab> = {
  tabs: readonly { id: Tab; title: string }[];
  current: Tab;
  onChange: (tab: Tab) => void;
};

/** Tabs as wide as their titles, for more than fit side by side; `TabMenu` shares the width. */
export const ScrollTabs = <Tab extends string | number>({
  tabs,
  current,
  onChange,
}: Props<Tab>) => {
  const bar = useRef<ComponentRef<typeof ScrollView>>(null);
  return (
    <ScrollView
      ref={bar}
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      style={styles.bar}
    >
      {tabs.map(({ id, title }) => {
        const isCurrent = id === current;
        return (
          <Pressable
            key={id}
            role="tab"
            aria-selected={isCurrent}
            onPress={() => onChange(id)}
            // A screen may open on a tab whose title would be out of sight.
            onLayout={({ nativeEvent: { layout } }) => {
              if (isCurrent) bar.current?.scrollTo({ x: layout.x - 16, animated: false });
            }}
            style={[styles.tab, isCurrent && styles.current]}
          >
            <TranslatedText text={title} style={[styles.title, isCurrent && styles.currentTitle]} />
          </Pressable>
        );
      })}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  bar: { borderBottomColor: Colors.gray_300, borderBottomWidth: 1, flexGrow: 0 },
  tab: {
    borderBottomColor: Colors.transparent,
    borderBottomWidth: 3,
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: 16,
  },
  current: { borderBottomColor: Colors.blue_primary },
  title: { color: Colors.gray_500, fontFamily: FontPicker.bold, fontSize: normalize(14) },
  currentTitle: { color: Colors.blue_primary },
});
