import { type ReactNode, useEffect, useRef, useState } from 'react';
import {
  type LayoutChangeEvent,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  View,
} from 'react-native';
import { Colors } from '../utils/colors';

type Page = { id: string; isScreen: boolean };

type Props = {
  pages: Page[];
  current: number;
  onTurn: (index: number) => void;
  renderPage: (index: number, size: { width: number; height: number }) => ReactNode;
};

/** Pages of pictures to turn through, with a dot for each. */
export const Pager = ({ pages, current, onTurn, renderPage }: Props) => {
  const [size, setSize] = useState({ width: 0, height: 0 });
  const pager = useRef<ScrollViewInstance>(null);
  const offset = useRef(0);
  const { width } = size;
  const pageAt = (x: number) => Math.round(x / (width || 1));

  // biome-ignore lint/correctness/useExhaustiveDependencies: whoever turns the pages himself is there already
  useEffect(() => {
    if (pageAt(offset.current) !== current)
      pager.current?.scrollTo({ x: current * width, animated: false });
  }, [current, width]);

  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setSize({ width: layout.width, height: layout.height });

  return (
    <View style={styles.box}>
      <ScrollView
        ref={pager}
        onLayout={measure}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={100}
        onScroll={({ nativeEvent: { contentOffset } }) => {
          offset.current = contentOffset.x;
          if (pageAt(contentOffset.x) !== current) onTurn(pageAt(contentOffset.x));
        }}
      >
        {pages.map(({ id }, index) => (
          <View key={id} style={size}>
            {renderPage(index, size)}
          </View>
        ))}
      </ScrollView>
      {pages.length > 1 ? (
        <View style={styles.dots}>
          {pages.map(({ id, isScreen }, index) => (
            <View
              key={id}
              style={[styles.dot, isScreen && styles.screen, index === current && styles.current]}
            />
          ))}
        </View>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  box: { flex: 1 },
  dots: { alignSelf: 'center', flexDirection: 'row', gap: 6, paddingVertical: 8 },
  dot: { backgroundColor: '#FFFFFF66', borderRadius: 5, height: 10, width: 10 },
  screen: { borderRadius: 1 },
  current: { backgroundColor: Colors.white },
});
