import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';

type Props<Picture> = {
  pictures: Picture[];
  /** Of the picture before the doctor */
  index: number;
  onTurn: (picture: Picture) => void;
  /** While he moves an enlarged picture */
  isStill?: boolean;
  renderPicture: (picture: Picture) => ReactNode;
};

/**
 * Pictures on each side that exist as places to swipe to; the others are one wide spacer. Only
 * direct neighbours are drawn.
 */
const REACH = 10;

/** Pictures side by side, one on the screen at a time. Only its neighbours are drawn beside it. */
export const PictureStrip = <Picture extends { id: string | number }>({
  pictures,
  index,
  onTurn,
  isStill,
  renderPicture,
}: Props<Picture>) => {
  const [width, setWidth] = useState(0);
  const strip = useRef<ScrollViewInstance>(null);
  const place = useRef(0);
  const drawnWidth = useRef(0);

  const bringIntoSight = () => {
    const wanted = index * width;
    const isThere = Math.abs(place.current - wanted) < width / 2;
    if (isThere && drawnWidth.current === width) return;
    drawnWidth.current = width;
    strip.current?.scrollTo({ x: wanted, animated: false });
  };

  // Keep the same picture in view when older ones are added before it or the phone is turned.
  useLayoutEffect(bringIntoSight, [index, width]);

  const from = Math.max(index - REACH, 0);
  const to = Math.min(index + REACH + 1, pictures.length);
  return (
    <ScrollView
      ref={strip}
      horizontal
      pagingEnabled
      scrollEnabled={!isStill}
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      // Android scrolls before it adds new pictures, so it can't reach them the first time.
      onContentSizeChange={bringIntoSight}
      onScroll={({ nativeEvent }) => {
        place.current = nativeEvent.contentOffset.x;
        const picture = pictures[Math.round(place.current / width)];
        if (picture && picture !== pictures[index]) onTurn(picture);
      }}
      style={styles.strip}
    >
      <View key="before" style={{ width: from * width }} />
      {pictures.slice(from, to).map((picture, at) => (
        <View key={picture.id} style={[styles.picture, { width }]}>
          {width && Math.abs(from + at - index) < 2 ? renderPicture(picture) : null}
        </View>
      ))}
      <View key="after" style={{ width: (pictures.length - to) * width }} />
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  strip: { flex: 1 },
  picture: { height: '100%' },
});
