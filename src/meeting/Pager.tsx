import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import {
  type LayoutChangeEvent,
  Pressable,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import type { TextKey } from '../i18n/textKey';
import { useText } from '../i18n/useText';
import { Colors } from '../utils/colors';
import type { Page } from './pageAfter';
import { idsOf, type Sight } from './useSight';

type Props = {
  sight: Sight;
  renderPage: (page: Page, isInSight: boolean) => ReactNode;
  /** Tells where the doctor is even when there is one page. */
  isAlwaysMarked?: boolean;
};

/** Pages of pictures to turn through, with a dot for each and arrows to the sides with more. */
export const Pager = ({ sight, renderPage, isAlwaysMarked }: Props) => {
  const t = useText();
  const { pages, index } = sight;
  const [size, setSize] = useState({ width: 0, height: 0 });
  const pager = useRef<ScrollViewInstance>(null);
  const { width } = size;
  const ids = idsOf(pages);

  const drawn = useRef(ids);
  const reached = useRef(index);

  const bringIntoSight = () => pager.current?.scrollTo({ x: index * width, animated: false });

  // When others come, a browser stays with the page that it shows, and a phone with the place.
  // biome-ignore lint/correctness/useExhaustiveDependencies: whoever turns the pages himself is there already
  useLayoutEffect(() => {
    if (index > 0 || drawn.current !== ids) bringIntoSight();
    drawn.current = ids;
  }, [ids, width]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: only when the page was chosen elsewhere
  useLayoutEffect(() => {
    if (reached.current !== index) bringIntoSight();
    reached.current = index;
  }, [index]);

  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setSize({ width: layout.width, height: layout.height });

  /** Whoever has a mouse can't push the pages. */
  const arrow = (place: number, tx: TextKey, [style, more]: readonly [ViewStyle, ViewStyle]) =>
    pages[place] ? (
      <Pressable
        role="button"
        aria-label={t(tx)}
        hitSlop={16}
        onPress={() => pager.current?.scrollTo({ x: place * width, animated: true })}
        style={[style, more]}
      >
        <View style={styles.reach} />
      </Pressable>
    ) : (
      <View style={style} />
    );

  return (
    <View style={styles.box}>
      <ScrollView
        ref={pager}
        onLayout={measure}
        // Android scrolls before it adds new pages, so it can't reach them the first time.
        onContentSizeChange={bringIntoSight}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) => {
          // When the phone is turned, the pages move by themselves until they have their new width.
          if (!width || Math.abs(layoutMeasurement.width - width) > 1) return;
          reached.current = Math.round(contentOffset.x / width);
          if (reached.current !== index) sight.turnTo(reached.current);
        }}
      >
        {pages.map((page, place) => (
          <View key={page.id} style={size}>
            {renderPage(page, place === index)}
          </View>
        ))}
      </ScrollView>
      {pages.length > 1 || isAlwaysMarked ? (
        <View style={styles.dots}>
          {arrow(index - 1, 'CaseSlides.previous', [styles.left, styles.moreLeft])}
          {pages.map(({ id, nodes }, place) => (
            <View
              key={id}
              style={[
                styles.dot,
                nodes[0]?.track?.source === 'screen' && styles.screen,
                place === index && styles.current,
              ]}
            />
          ))}
          {arrow(index + 1, 'CaseSlides.next', [styles.right, styles.moreRight])}
        </View>
      ) : null}
    </View>
  );
};

const DIM = Colors.light_40;

const triangle = {
  borderBottomColor: Colors.transparent,
  borderBottomWidth: 5,
  borderTopColor: Colors.transparent,
  borderTopWidth: 5,
};

const styles = StyleSheet.create({
  box: { flex: 1 },
  dots: { alignSelf: 'center', flexDirection: 'row', gap: 6, paddingVertical: 8 },
  dot: { backgroundColor: DIM, borderRadius: 5, height: 10, width: 10 },
  screen: { borderRadius: 1 },
  current: { backgroundColor: Colors.white },
  left: { ...triangle, borderRightColor: DIM, borderRightWidth: 8 },
  moreLeft: { borderRightColor: Colors.white },
  right: { ...triangle, borderLeftColor: DIM, borderLeftWidth: 8 },
  moreRight: { borderLeftColor: Colors.white },
  /** Browsers don't support `hitSlop`. */
  reach: { height: 44, left: -22, position: 'absolute', top: -22, width: 44 },
});
