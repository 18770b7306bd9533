/*
 * Puts two pages into a horizontal scroll view and keeps it in step with isList, in both
 * directions. A change of isList from outside scrolls to its page; a swipe reports the page it has
 * come to rest on through onChange. While the pager is between pages, both are drawn.
 */
import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { windowWidth } from '../../../../utils/window';

type Props = {
  isList: boolean;
  onChange: (isList: boolean) => void;
  full: () => ReactNode;
  list: () => ReactNode;
};

/** Both views side by side, to swipe between. The one out of sight is there only meanwhile. */
export const ViewPager = ({ isList, onChange, full, list }: Props) => {
  const pager = useRef<ScrollViewInstance>(null);
  // Lists remember the width at which they are first drawn.
  const [width, setWidth] = useState(windowWidth);
  const [isMoving, setMoving] = useState(false);

  // Runs before painting, so the right page is there at once. It depends on the width too: after a
  // rotation the second page starts at another offset.
  useLayoutEffect(() => {
    pager.current?.scrollTo({ x: isList ? width : 0, animated: false });
  }, [isList, width]);

  const follow = (x: number) => {
    const place = x / width;
    // Within one point of a page counts as there, since offsets may be fractions. At a width of
    // 400, an offset of 399.5 is 0.5 away and means the list; 200 is 200 away and still moving.
    const isThere = Math.abs(place - Math.round(place)) * width < 1;
    setMoving(!isThere);
    if (isThere) onChange(Math.round(place) === 1);
  };

  return (
    <ScrollView
      ref={pager}
      horizontal
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onLayout={({ nativeEvent: { layout } }) => setWidth(layout.width)}
      onScroll={({ nativeEvent: { contentOffset } }) => follow(contentOffset.x)}
      style={styles.pager}
      contentContainerStyle={styles.pages}
    >
      <View style={{ width }}>{!isList || isMoving ? full() : null}</View>
      <View style={{ width }}>{isList || isMoving ? list() : null}</View>
    </ScrollView>
  );
};

const styles = StyleSheet.create({ pager: { flex: 1 }, pages: { height: '100%' } });
