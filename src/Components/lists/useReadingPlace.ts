import { useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

const NEAR = 24;

/**
 * For a list that gets new rows at its top while it is read: they show at once, but don't push away
 * an older row that the doctor has scrolled to.
 */
export const useReadingPlace = () => {
  /** How far down the newest row begins */
  const newest = useRef(0);
  const [isAtNewest, setAtNewest] = useState(true);
  return {
    maintainVisibleContentPosition: {
      data: !isAtNewest,
      // Who reads on isn't taken along by a row that moves to the top.
      shouldRestorePosition: (_row: unknown, index: number) => index > 0,
    },
    onMetricsChange({ headerSize }: { headerSize: number }) {
      newest.current = headerSize;
    },
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      setAtNewest(nativeEvent.contentOffset.y < newest.current + NEAR);
    },
  };
};
