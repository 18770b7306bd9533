import type { LegendListRef } from '@legendapp/list/react-native';
import { type RefObject, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

const NEAR = 24;

type ListRef = RefObject<LegendListRef | null>;

const createPlace = (list: ListRef) => {
  /** How far down the newest row begins */
  let newest = 0;
  let offset = 0;
  let isReadingOn = false;
  const props = {
    ref: list,
    maintainVisibleContentPosition: {
      data: true,
      // Nobody is taken along by a row that moves to the top.
      shouldRestorePosition: (_row: unknown, index: number) => isReadingOn && index > 0,
    },
    onMetricsChange({ headerSize }: { headerSize: number }) {
      newest = headerSize;
    },
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      offset = nativeEvent.contentOffset.y;
      isReadingOn = offset >= newest + NEAR;
    },
  };
  /** Something above has moved the list: the row that he reads stays where it is. */
  const onPush = (by: number) => {
    if (isReadingOn) void list.current?.scrollToOffset({ offset: offset + by, animated: false });
  };
  return {
    props,
    onPush,
    /** Whether he sees a new row as soon as it comes. */
    isAtNewest: () => !isReadingOn,
  };
};

export type ReadingPlace = ReturnType<typeof createPlace>;

/**
 * For a list that gets new rows at its top while it is read: they show at once, but don't push away
 * an older row that the doctor has scrolled to.
 */
export const useReadingPlace = (ref?: ListRef) => {
  const ownRef = useRef<LegendListRef>(null);
  return useState(() => createPlace(ref ?? ownRef))[0];
};
