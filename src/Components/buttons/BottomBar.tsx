import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

const PADDING = 16;

/** Stands below what scrolls, clear of the phone's own bar. */
export const BottomBar = ({ children }: { children: ReactNode }) => {
  const { bottom } = useSafeAreaInsets();
  return <View style={{ padding: PADDING, paddingBottom: PADDING + bottom }}>{children}</View>;
};
