import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useStore } from 'zustand';
import { Colors } from '../../utils/colors';
import { isTurningAllowed } from '../../utils/isTurningAllowed';
import { useTapGuard } from '../../utils/useTapGuard';
import { MAX_APP_WIDTH } from '../../utils/window';

/** Holds the whole app: as wide as a phone, unless a room is open for which the phone is turned. */
export const AppFrame = ({ children }: { children: ReactNode }) => {
  const guard = useTapGuard();
  const mayTurn = useStore(isTurningAllowed);
  const { width, height } = useWindowDimensions();
  const isTurned = mayTurn && height < Math.min(width, MAX_APP_WIDTH);
  return (
    <View style={styles.ground}>
      <View {...guard} style={[styles.frame, !isTurned && styles.upright]}>
        {children}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  /** Seen beside the app in a wide window. */
  ground: { backgroundColor: Colors.gray_300, flex: 1 },
  frame: { backgroundColor: Colors.white, flex: 1, marginHorizontal: 'auto', width: '100%' },
  upright: { maxWidth: MAX_APP_WIDTH },
});
