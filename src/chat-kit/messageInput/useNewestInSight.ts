import { useRef } from 'react';
import type { ScrollViewInstance } from 'react-native';

/** For a row or column of previews: what joins the others at their end comes into sight. */
export const useNewestInSight = () => {
  const list = useRef<ScrollViewInstance>(null);
  const length = useRef(0);
  return {
    ref: list,
    onContentSizeChange(width: number, height: number) {
      const before = length.current;
      length.current = width + height;
      if (before && length.current > before) list.current?.scrollToEnd();
    },
  };
};
