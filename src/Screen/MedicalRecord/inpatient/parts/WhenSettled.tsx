import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSettled } from '../../../../api/useSettled';
import { LoadingOverlay } from '../../../../Components/frame/LoadingOverlay';

/** In milliseconds: by then the rows show what is known, also while the hospital takes its time. */
const PATIENCE = 4000;

/**
 * For a list whose rows load their own data: hides it until they have their final height, so that
 * no row moves under the finger.
 */
export const WhenSettled = ({ children }: { children: ReactNode }) => {
  const isSettled = useSettled(PATIENCE);
  return (
    <View style={styles.page}>
      <View style={[styles.page, !isSettled && styles.hidden]}>{children}</View>
      {isSettled ? null : <LoadingOverlay />}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  hidden: { opacity: 0 },
});
