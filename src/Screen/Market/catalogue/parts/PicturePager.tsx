import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, View } from 'react-native';

type Props = {
  pictures: string[];
  index: number;
  onTurn: (index: number) => void;
  /** While an enlarged picture is being moved */
  isStill?: boolean;
  renderPicture: (uri: string, index: number) => ReactNode;
};

/** Pictures side by side, one at a time. */
export const PicturePager = ({ pictures, index, onTurn, isStill, renderPicture }: Props) => {
  const [width, setWidth] = useState(0);
  const strip = useRef<ScrollViewInstance>(null);
  const place = useRef(0);

  // Another pager over this one has been turned.
  useLayoutEffect(() => {
    const wanted = index * width;
    if (Math.abs(place.current - wanted) < width / 2) return;
    place.current = wanted;
    strip.current?.scrollTo({ x: wanted, animated: false });
  }, [index, width]);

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
        const shown = Math.round(place.current / width);
        if (width && shown !== index && shown in pictures) onTurn(shown);
      }}
    >
      {pictures.map((uri, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a picture may stand there twice
        <View key={at} style={{ height: '100%', width }}>
          {width ? renderPicture(uri, at) : null}
        </View>
      ))}
    </ScrollView>
  );
};
