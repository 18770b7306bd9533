/*
 * Draws a row of tabs that scrolls sideways and keeps the current one in sight. The caller owns
 * the choice: a press calls `onChange`, and the bar moves once `current` has changed. The
 * positions come from layout events and are kept in refs, so measuring doesn't draw the bar again.
 */
import { type ComponentRef, useEffect, useRef } from 'react';
import { type LayoutRectangle, Pressable, ScrollView, StyleSheet } from 'react-native';
import { Colors } from '../../utils/colors';
import { TranslatedText } from '../texts/TranslatedText';
import { textStyles } from '../texts/textStyles';

/**
 * `id` is the key in the list and in the map of places, so it must be unique.
 */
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
  const width = useRef(0);
  const places = useRef(new Map<Tab, LayoutRectangle>()).current;

  /** The current tab comes to the middle, as far as the bar can be pushed. */
  const bringIntoSight = (animated: boolean) => {
    const place = places.get(current);
    // Before the bar and the current tab are both measured there is nothing to reckon with. Each
    // of their layout events calls this again, so whichever comes last does the scrolling.
    if (!place || !width.current) return;
    // In a bar 360 wide, a tab at 300 that is 100 wide gives 300 + (100 - 360) / 2 = 170. The
    // first tab, at 0, would give -130 and is held at 0.
    const x = Math.max(place.x + (place.width - width.current) / 2, 0);
    bar.current?.scrollTo({ x, animated });
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: for each tab that becomes the current one
  useEffect(() => bringIntoSight(true), [current]);

  return (
    <ScrollView
      ref={bar}
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      onLayout={({ nativeEvent: { layout } }) => {
        width.current = layout.width;
        // Without animation, so that the bar doesn't slide when it first appears or its size
        // changes.
        bringIntoSight(false);
      }}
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
            onLayout={({ nativeEvent: { layout } }) => {
              // Stored for each tab, not just the current one, because a tab chosen later may get
              // no new layout event.
              places.set(id, layout);
              if (isCurrent) bringIntoSight(false);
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

/**
 * Each tab has the 3 high lower border, transparent unless it is current, so the titles don't
 * shift when the choice changes.
 */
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
  title: { ...textStyles.link, color: Colors.gray_500 },
  currentTitle: { color: Colors.blue_primary },
});
