import { type ComponentRef, useLayoutEffect, useRef } from 'react';
import { View, type ViewProps } from 'react-native';
import { taps } from '../../utils/taps';

/** Ignores taps for a moment after `isSeen` becomes true, see `taps`. */
export const Appearing = ({ isSeen, ...view }: ViewProps & { isSeen: boolean }) => {
  const place = useRef<ComponentRef<typeof View>>(null);
  useLayoutEffect(() => {
    if (isSeen) taps.appear(place.current);
  }, [isSeen]);
  return <View {...view} ref={place} />;
};
