import { useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

const NEAR = 24;

const createPlace = () => {
  /** How far down the newest row begins */
  let newest = 0;
  let isReadingOn = false;
  return {
    maintainVisibleContentPosition: {
      data: true,
      // Nobody is taken along by a row that moves to the top.
      shouldRestorePosition: (_row: unknown, index: number) => isReadingOn && index > 0,
    },
    onMetricsChange({ headerSize }: { headerSize: number }) {
      newest = headerSize;
    },
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      isReadingOn = nativeEvent.contentOffset.y >= newest + NEAR;
    },
  };
};

/**
 * For a list that gets new rows at its top while it is read: they show at once, but don't push away
 * an older row that the doctor has scrolled to.
 */
export const useReadingPlace = () => useState(createPlace)[0];
