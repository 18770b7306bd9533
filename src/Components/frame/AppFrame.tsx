import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useStore } from 'zustand';
import { turning } from '../../utils/turning';
import { useTapGuard } from '../../utils/useTapGuard';
import { MAX_APP_WIDTH } from '../../utils/window';

/** Holds the whole app: as wide as a phone, unless a room is open for which the phone is turned. */
export const AppFrame = ({ children }: { children: ReactNode }) => {
  const guard = useTapGuard();
  const mayTurn = useStore(turning);
  const { width, height } = useWindowDimensions();
  const isTurned = mayTurn && height < Math.min(width, MAX_APP_WIDTH);
  return (
    <View {...guard} style={[styles.frame, !isTurned && styles.upright]}>
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  frame: { flex: 1, marginHorizontal: 'auto', width: '100%' },
  upright: { maxWidth: MAX_APP_WIDTH },
});
