/*
 * Lays the pages side by side in a paging scroll view, each as large as the measured stage, with a
 * dot for each when there are several. Layout sets `size`, which sizes the tiles; a new last page
 * or a new width then moves the view to the end. Scrolling by hand reports back through `current`,
 * which lights the dot.
 */
import { useEffect, useRef, useState } from 'react';
import {
  type LayoutChangeEvent,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  View,
} from 'react-native';
import type { PeerTrackNode } from '../../../../meeting/peerTrackNodes';
import type { MediaShelf } from '../../../../platform/videoRooms/MediaShelf';
import { Colors } from '../../../../utils/colors';
import { MeetingTile } from './MeetingTile';

type Props = { pages: PeerTrackNode[]; media?: MediaShelf };

/** One large picture, or several to turn through; the last is whom the doctor follows. */
export const Stage = ({ pages, media }: Props) => {
  // Zero until the first layout, so the tiles have no extent before `measure` runs. The width it
  // brings also sets off the effect below, which can then scroll to a real end.
  const [size, setSize] = useState({ width: 0, height: 0 });
  // `onScroll` rounds to the nearest page: at a width of 390, an offset of 170 gives 0 and one of
  // 220 gives 1. A width of 0 is replaced by 1 to avoid dividing by zero.
  const [current, setCurrent] = useState(0);
  const pager = useRef<ScrollViewInstance>(null);
  // Going from `lan` to `slides`, `lan` leaves this id as it was, so a screen that is added in
  // front doesn't scroll the stage to the end.
  const last = pages.at(-1)?.id;

  // biome-ignore lint/correctness/useExhaustiveDependencies: for whoever comes last, not for each picture
  useEffect(() => {
    pager.current?.scrollToEnd({ animated: false });
    setCurrent(pages.length - 1);
  }, [last, size.width]);

  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setSize({ width: layout.width, height: layout.height });

  return (
    <View style={styles.stage} onLayout={measure}>
      <ScrollView
        ref={pager}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={100}
        onScroll={({ nativeEvent: { contentOffset } }) =>
          setCurrent(Math.round(contentOffset.x / (size.width || 1)))
        }
      >
        {pages.map((node) => (
          <MeetingTile key={node.id} node={node} media={media} style={size} />
        ))}
      </ScrollView>
      {pages.length > 1 ? (
        <View style={styles.dots}>
          {pages.map(({ id, track }, index) => (
            <View
              key={id}
              style={[
                styles.dot,
                track?.source === 'screen' && styles.screen,
                index === current && styles.current,
              ]}
            />
          ))}
        </View>
      ) : null}
    </View>
  );
};

/**
 * A dot of 10 with a radius of 5 is round; `screen` makes it nearly square, and `current` comes
 * last in the list so that its colour wins.
 */
const styles = StyleSheet.create({
  stage: { backgroundColor: Colors.black, flex: 1 },
  dots: {
    alignSelf: 'center',
    bottom: 12,
    flexDirection: 'row',
    gap: 6,
    position: 'absolute',
  },
  dot: { backgroundColor: '#FFFFFF66', borderRadius: 5, height: 10, width: 10 },
  screen: { borderRadius: 1 },
  current: { backgroundColor: Colors.white },
});
