import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { useAppWidth } from './useAppWidth';

/** The width of a row that is swiped sideways: in some browsers the list's scrollbar takes a part of the app's. */
export const useOwnWidth = () => {
  const [width, setWidth] = useState(useAppWidth());
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width);
  return { width, onLayout };
};
