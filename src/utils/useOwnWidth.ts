import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { useAppWidth } from './useAppWidth';
import { MAX_APP_WIDTH } from './window';

/** The width of a row that is swiped sideways: in some browsers the list's scrollbar takes a part of the app's. */
export const useOwnWidth = () => {
  const [width, setWidth] = useState(useAppWidth());
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width);
  return { width, onLayout };
};

/** Whether a room has more space than on a phone, so that things can stand beside each other */
export const useIsWide = () => {
  const { width, onLayout } = useOwnWidth();
  return { isWide: width > MAX_APP_WIDTH, onLayout };
};
