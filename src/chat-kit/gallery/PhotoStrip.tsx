import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import type { GalleryPhoto } from './photosOf';

type Props = {
  photos: GalleryPhoto[];
  /** Of the photo before the doctor */
  index: number;
  onTurn: (photo: GalleryPhoto) => void;
  /** While he moves an enlarged picture */
  isStill: boolean;
  renderPhoto: (photo: GalleryPhoto) => ReactNode;
};

/** So many photos to each side have a place of their own, on which a swipe may end. */
const REACH = 10;

/** Photos side by side, one on the screen at a time. Only its neighbours are drawn beside it. */
export const PhotoStrip = ({ photos, index, onTurn, isStill, renderPhoto }: Props) => {
  const [width, setWidth] = useState(0);
  const strip = useRef<ScrollViewInstance>(null);
  const place = useRef(0);
  const drawnWidth = useRef(0);

  // Older photos that join push the others to the right, and a turned phone changes all places.
  useLayoutEffect(() => {
    const wanted = index * width;
    const isThere = Math.abs(place.current - wanted) < width / 2;
    if (isThere && drawnWidth.current === width) return;
    drawnWidth.current = width;
    place.current = wanted;
    strip.current?.scrollTo({ x: wanted, animated: false });
  }, [index, width]);

  const from = Math.max(index - REACH, 0);
  const to = Math.min(index + REACH + 1, photos.length);
  return (
    <ScrollView
      ref={strip}
      horizontal
      pagingEnabled
      scrollEnabled={!isStill}
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      onScroll={({ nativeEvent }) => {
        place.current = nativeEvent.contentOffset.x;
        const photo = photos[Math.round(place.current / width)];
        if (photo && photo !== photos[index]) onTurn(photo);
      }}
      style={styles.strip}
    >
      <View key="before" style={{ width: from * width }} />
      {photos.slice(from, to).map((photo, at) => (
        <View key={photo.id} style={[styles.photo, { width }]}>
          {width && Math.abs(from + at - index) < 2 ? renderPhoto(photo) : null}
        </View>
      ))}
      <View key="after" style={{ width: (photos.length - to) * width }} />
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  strip: { flex: 1 },
  photo: { height: '100%' },
});
